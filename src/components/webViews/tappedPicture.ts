/** What the viewer shows for a tap on the page's picture of that number. The page counts those without a link too. */
export function tappedPicture(body: string, number: number) {
  const tags = body.replace(/<!--[^]*?-->/g, '').match(/<img\b[^>]*>/gi) ?? []
  const links = tags.map((tag) => /\ssrc=(["'])(.*?)\1/i.exec(tag)?.[2] ?? '')
  return {
    imageUrls: links.filter(Boolean),
    index: links[number] ? links.slice(0, number).filter(Boolean).length : 0,
  }
}
