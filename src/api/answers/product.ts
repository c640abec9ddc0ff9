import type { InsureType } from '@/slices/insureTypes'

// A member that ends in E2 counts hundredths: of its currency, or of a percent.

/** An overseas insurance product. */
export interface InsureListItem {
  readonly insureId: number
  readonly insureName: string
  readonly insureType: InsureType
  readonly companyId?: number
  readonly companyName?: string
  readonly imgLink?: string
  readonly insureAgeRange?: string
  readonly paymentPeriod?: string
  readonly guaranteedPeriod?: string
  /** Only dividend products of one kind can be compared. */
  readonly dividendType?: string
}

export interface InsureBasic extends InsureListItem {
  readonly policyCurrency?: string
  readonly notes?: { readonly readFile?: string; readonly signaturePlace?: string }
  /** PDF documents. */
  readonly attList?: readonly { readonly name: string; readonly link: string }[]
}

export interface InsureDetail {
  readonly basic: InsureBasic
}

type Texts<Name extends string> = { readonly [Member in Name]?: string }
type Figures<Name extends string> = { readonly [Member in Name]?: number }

interface Currencies {
  /** "DOLLAR" or "HK_DOLLAR": of the policy, and of the worked example. */
  readonly currencyType?: string
  readonly prospectusCurrencyType?: string
}

export type ExampleYears = `${'Five' | 'Ten' | 'Twenty' | 'Thirty' | 'Forty' | 'Fifty'}Years`

export interface CriticalIllnessDetail
  extends InsureDetail, Currencies, Figures<`${'surrenderValue' | 'deathInsurance'}${ExampleYears}E2`> {
  readonly paymentAgeRange?: string
  /** Months of backdating; 0 for none. */
  readonly policyBackStage?: number
  readonly miniSumInsured?: string
  readonly maxSumInsured?: string
  readonly premiumExemption?: string
  readonly prepaymentPremium?: string
  readonly insuredCriticalNumber?: number
  readonly insuredCriticalNumberStr?: string
  readonly insuredNotCriticalNumber?: number
  readonly upgradeSupport?: string
  readonly multipleDiseaseRights?: string
  readonly multipleIndemnity?: string
  readonly heartDiseaseWaitingPeriod?: string
  readonly cancerWaitingPeriod?: string
  readonly newCancerWaitingPeriod?: string
  readonly additional?: string
  /** The highest payout, as a percentage of the sum insured. */
  readonly maxInsuranceAmountE2?: number
  /** The heading of the worked example, whose periods are in years. */
  readonly premiumCase?: string
  readonly paymentPeriod?: number
  readonly insurancePeriod?: number
  /** The annualised premium. */
  readonly apiE2?: number
  readonly totalPremiumE2?: number
}

export type YearValues = readonly { readonly yearPeriod: string; readonly valueE2: number }[]

export interface DividendDetail extends InsureDetail, Currencies {
  readonly dividendType?: string
  readonly minAnnualContributions?: string
  readonly newInsuredAge?: string
  readonly replaceInsuredOptions?: string
  readonly replaceInsuredProgram?: string
  readonly subsequentInsuredOptions?: string
  /** The worked example: its periods are in years, and its premium is in ten thousands. */
  readonly prospectusContributionPeriod?: number
  readonly prospectusAnnualPremiumE2?: number
  readonly prospectusTotalValueReturnPeriod?: number
  readonly prospectusGuaranteedValueReturnPeriod?: number
  readonly totalCashValues?: YearValues
  readonly guaranteedValues?: YearValues
  readonly totalDeathCompensations?: YearValues
}

/** A medical, life or accident product, with the member of its type. */
export interface HkDetail extends InsureDetail {
  readonly medical?: Texts<'continuity' | 'guaranteedPlan' | 'maxLimit' | 'paymentsAnnualOption' | 'guaranteedRange'>
  readonly life?: Texts<'premiumStructure' | 'minInsureAmount' | 'otherGuaranteed'>
  readonly accident?: Texts<'minInsureAmount' | 'maxInsureAmount' | 'otherGuaranteed'>
}

export interface CompareRecord {
  readonly recordId: number
  readonly insureType: InsureType
  readonly insureList?: readonly Pick<InsureListItem, 'insureId' | 'insureName'>[]
}

interface DomesticBasic extends Pick<
  InsureListItem,
  'insureId' | 'insureName' | 'insureType' | 'companyId' | 'companyName'
> {
  readonly insureAge?: string
}

/** A partner's domestic insurance product. */
export interface DomesticInsure {
  readonly basic: DomesticBasic
  readonly minPremiumE2?: number
  readonly desc?: string
  readonly imageUrl?: string
  readonly paymentPeriod?: string
  readonly guaranteedPeriod?: string
  readonly baseAmount?: string
  readonly commission?: Figures<'firstYearReferralFeeE2' | 'secondYearReferralFeeE2'>
}

export interface DomesticDetail extends Texts<`${'share' | 'planShare'}${'Title' | 'SubTitle' | 'ImageUrl'}`> {
  readonly basic?: DomesticBasic
  /** The partner's page of the product. */
  readonly detailUrl?: string
  readonly generatePlanUrl?: string
  readonly openPlanState?: 'OPEN_STATE_ON' | 'OPEN_STATE_OFF'
}

/** A domestic policy that the adviser has sold. */
export type Policy = Texts<
  'policyNo' | 'customerName' | 'insureName' | 'premium' | 'remainderPaymentPeriod' | 'ensuredPeriod' | 'state'
>

export interface PrivateFund {
  readonly productId: string
  readonly productName: string
  readonly reserveId: string
  readonly reserveName?: string
  /** "1" open, "2" opening soon, "3" ended. */
  readonly reserveStatus?: string
  /** In milliseconds, or as a date and time. */
  readonly reserveStartTime?: number | string
  readonly reserveEndTime?: number | string
  /** In ten thousands of yuan. */
  readonly reserveMinAmount?: number | string
  /** The number of a badge. */
  readonly marketingLabel?: string
  readonly marketingCopy?: string
  readonly productRiskLevel?: string
  /** "mjfs_4" is an asset-management plan. */
  readonly legalStructure?: string
  readonly productSecondTagName?: string
  readonly productThirdTagName?: string
  /** The headline yield, and its label. */
  readonly annualProfitEst?: number | string
  readonly stageProfitType?: string
  /** The accumulated net value: `list_all` sends the first, `list` the second. */
  readonly accumulateNetValue?: number | string
  readonly totalValue?: number | string
}

export interface PublicFund {
  readonly fundId: string
  readonly shortName?: string
  readonly description?: string
  /** A signed figure, and its label. */
  readonly rate?: number | string
  readonly rateTxt?: string
  readonly categoryL2?: string
  readonly categoryL3?: string
  /** The minimum purchase, in yuan. */
  readonly tminvalue?: number | string
  readonly fundRiskLevelTxt?: string
}

export interface ProductAnswers {
  'insure/index': { recommendList?: readonly InsureListItem[] }
  'insure/list': { insureList?: readonly InsureListItem[]; total?: number }
  'insure/critical_illness_detail': { list?: readonly CriticalIllnessDetail[] }
  'insure/dividend_detail': { list?: readonly DividendDetail[] }
  'insure/hk_detail': { list?: readonly HkDetail[] }
  'insure/compare_record_list': { recordList?: readonly CompareRecord[] }
  'insure/compare_report': { recordId: number }
  'insure/domestic_list': { list?: readonly DomesticInsure[]; total?: number }
  'insure/domestic_detail': { detail?: DomesticDetail }
  'insure/domestic_policy_list': { list?: readonly Policy[] }
  'insure/domestic_insure_recommend': { list?: readonly DomesticInsure[] }
  'product/fund_recommend': { list?: readonly PublicFund[] }
  'product/private_fund/list': { productList?: readonly PrivateFund[] }
  'product/private_fund/list_all': { productList?: readonly PrivateFund[] }
}
