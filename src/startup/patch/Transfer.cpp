#include "startup/patch/Transfer.h"

#include <curl/curl.h>

#include "foundation/config/Config.h"
#include "runtime/base/Pending.h"
#include "runtime/socket/TlsInvitation.h"

namespace {
constexpr long connectSeconds = 10, silentSeconds = 15;
constexpr int pollMilliseconds = 50;

bool isOnThisMachine(const std::string& url) {
    // Up to the path: in "http://localhost:1@elsewhere" the beginning is only a user's name.
    for (std::string_view here : {"http://127.0.0.1:", "http://localhost:"})
        if (url.starts_with(here))
            return url.find_first_not_of("0123456789", here.size()) == url.find('/', here.size());
    return false;
}

struct Download {
    Transfer& transfer;
    uint64_t most;
    const Transfer::Hear& hear;
    uint64_t received = 0;
    std::exception_ptr refused;  // no exception may pass through those who call us

    static size_t Take(const char* data, size_t one, size_t count, void* to) {
        auto& download = *static_cast<Download*>(to);
        if (download.received + count > download.most) return 0;
        try {
            download.hear({data, count});
        } catch (...) {
            download.refused = std::current_exception();
            return 0;
        }
        download.transfer.received = download.received += count;
        return count;
    }
};

std::unique_ptr<CURL, void (*)(CURL*)> Open(const std::string& url, Download& download) {
    static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
    std::unique_ptr<CURL, void (*)(CURL*)> curl(ready ? nullptr : curl_easy_init(), curl_easy_cleanup);
    if (!curl) throw Error("can't download anything");
    auto set = [&](CURLoption option, auto value) { curl_easy_setopt(curl.get(), option, value); };
    set(CURLOPT_URL, url.c_str());
    set(CURLOPT_PROTOCOLS_STR, isOnThisMachine(url) ? "http" : "https");
    if (isOnThisMachine(url)) set(CURLOPT_NOPROXY, "*");
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_CONNECTTIMEOUT, connectSeconds);
    set(CURLOPT_LOW_SPEED_LIMIT, 1L);
    set(CURLOPT_LOW_SPEED_TIME, silentSeconds);
    set(CURLOPT_WRITEFUNCTION, Download::Take);
    set(CURLOPT_WRITEDATA, &download);
    return curl;
}

// Whoever holds its certificate is trusted, by whatever name he was reached.
void Follow(const TlsInvitation& tls, CURL* curl) {
    auto give = [&](CURLoption option, const std::string& text) {
        curl_blob blob{const_cast<char*>(text.data()), text.size(), CURL_BLOB_COPY};
        curl_easy_setopt(curl, option, &blob);
    };
    curl_easy_setopt(curl, CURLOPT_CAINFO, nullptr);
    curl_easy_setopt(curl, CURLOPT_CAPATH, nullptr);
    give(CURLOPT_CAINFO_BLOB, tls.certificate);
    curl_easy_setopt(curl, CURLOPT_SSL_VERIFYHOST, 0L);
    if (tls.pass.empty()) return;
    give(CURLOPT_SSLCERT_BLOB, tls.pass);
    give(CURLOPT_SSLKEY_BLOB, tls.pass);
}

// In small steps, so that it ends soon when nobody wants it any more.
CURLcode Run(CURL* curl, const Transfer& transfer) {
    std::unique_ptr<CURLM, CURLMcode (*)(CURLM*)> multi(curl_multi_init(), curl_multi_cleanup);
    curl_multi_add_handle(multi.get(), curl);
    CURLcode result = CURLE_ABORTED_BY_CALLBACK;
    for (int running = 1; running && !transfer.isCancelled;) {
        curl_multi_perform(multi.get(), &running);
        if (running) curl_multi_poll(multi.get(), nullptr, 0, pollMilliseconds, nullptr);
    }
    int left = 0;
    while (auto* message = curl_multi_info_read(multi.get(), &left))
        if (message->msg == CURLMSG_DONE) result = message->data.result;
    curl_multi_remove_handle(multi.get(), curl);
    return result;
}
}  // namespace

Transfer::Transfer(Work work)
    : certificate(Config::isServerConfigLoaded() ? Config::serverConfig().certificate : ""),
      running(std::async(std::launch::async, [this, work = std::move(work), token = Pending::Token()]() mutable {
          Pending::Token untilDone = std::move(token);
          try {
              result = work(*this);
          } catch (...) {
              error = std::current_exception();
          }
          done = true;
      })) {}

std::string Transfer::Take() {
    if (error) std::rethrow_exception(error);
    return std::move(result);
}

std::string Transfer::Get(const std::string& url, uint64_t most) {
    std::string body;
    Get(url, most, [&](std::string_view piece) { body += piece; });
    return body;
}

void Transfer::Get(const std::string& url, uint64_t most, const Hear& hear) {
    Download download{*this, most, hear};
    auto curl = Open(url, download);
    if (!certificate.empty()) Follow(TlsInvitation::Read(certificate), curl.get());
    CURLcode result = Run(curl.get(), *this);
    if (download.refused) std::rethrow_exception(download.refused);
    if (result == CURLE_OK) return;
    std::string why = url + ": " + curl_easy_strerror(result);
    if (result == CURLE_HTTP_RETURNED_ERROR || result == CURLE_WRITE_ERROR || result == CURLE_UNSUPPORTED_PROTOCOL)
        throw Error(why);
    throw OfflineError(why);
}
