package com.varnolo.qd;

import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import java.net.ProtocolException;
import java.net.Socket;
import java.net.SocketTimeoutException;
import okhttp3.Connection;
import okhttp3.Interceptor;
import okhttp3.Protocol;
import okhttp3.Response;
import okhttp3.internal.http2.ConnectionShutdownException;
import okhttp3.internal.http2.ErrorCode;
import okhttp3.internal.http2.StreamResetException;

/**
 * When a connection breaks, OkHttp sends the request again by itself. If the server had already taken the first one, an
 * order is placed and charged twice. So a request with a body is sent once. OkHttp still tries the next address of a host
 * that it cannot reach.
 */
public final class SendOnce {
  public static void install() {
    OkHttpClientProvider.setOkHttpClientFactory(
        () -> OkHttpClientProvider.createClientBuilder().addNetworkInterceptor(SendOnce::send).build());
  }

  private static Response send(Interceptor.Chain chain) throws IOException {
    if (chain.request().body() == null || isClosed(chain.connection())) return chain.proceed(chain.request());
    try {
      return chain.proceed(chain.request());
    } catch (IOException error) {
      if (isRefused(error)) throw error;
      // After this kind of error, OkHttp does not try again.
      ProtocolException last = new ProtocolException(error.getMessage());
      last.initCause(error);
      throw last;
    }
  }

  /** Whether HTTP/2 promises that the server has not taken the request, as when it closes a connection after many. */
  private static boolean isRefused(IOException error) {
    return error instanceof ConnectionShutdownException
        || (error instanceof StreamResetException
            && ((StreamResetException) error).errorCode == ErrorCode.REFUSED_STREAM);
  }

  /**
   * Whether the server has closed the connection since its last response. OkHttp checks that only after ten seconds, and
   * otherwise finds out when the request fails. It may send that request again, because no server has got it.
   */
  private static boolean isClosed(Connection connection) throws IOException {
    if (connection.protocol() != Protocol.HTTP_1_1) return false;
    Socket socket = connection.socket();
    int timeout = socket.getSoTimeout();
    try {
      socket.setSoTimeout(1);
      socket.getInputStream().read();
    } catch (SocketTimeoutException nothingToRead) {
      socket.setSoTimeout(timeout);
      return false;
    } catch (IOException broken) {
      // Closed as well.
    }
    socket.close();
    return true;
  }
}
