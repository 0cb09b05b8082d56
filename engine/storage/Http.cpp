#include "engine/storage/Http.h"

#include <curl/curl.h>
#include <strings.h>

#include <map>

namespace Http {
namespace {

constexpr const char *kProtocols = "http,https", *kSecure = "https";
constexpr int kFirstError = 400;
constexpr long kMostConnections = 32;  // to one server, so that files can still be opened
constexpr long kMostRedirects = 10;    // the login pages of some networks send on for ever

template <auto end>
struct EndBy {
  void operator()(void* handle) const { end(handle); }
};

class Request {
 public:
  explicit Request(const std::string& address) : m_handle(curl_easy_init()) {
    set(CURLOPT_URL, address.c_str());
    set(CURLOPT_PROTOCOLS_STR, kProtocols);
    set(CURLOPT_REDIR_PROTOCOLS_STR, isSecure(address) ? kSecure : kProtocols);
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, kMostRedirects);
    set(CURLOPT_CONNECTTIMEOUT, patience);
    set(CURLOPT_LOW_SPEED_TIME, patience);
    set(CURLOPT_LOW_SPEED_LIMIT, 1L);  // bytes a second
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L);  // a request must not wait at its end for a silent name server
    set(CURLOPT_WRITEFUNCTION, receive);
    set(CURLOPT_WRITEDATA, answer.get());
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFOFUNCTION, progress);
    set(CURLOPT_XFERINFODATA, answer.get());
  }

  void send(const Form& form, float secondsAtMost) {
    std::string text;
    for (const auto& [key, value] : form)
      text += (text.empty() ? "" : "&") + escaped(key) + "=" + escaped(value);
    set(CURLOPT_COPYPOSTFIELDS, text.c_str());
    set(CURLOPT_TIMEOUT_MS, static_cast<long>(secondsAtMost * 1000));
  }

  void finish(CURLcode result) {
    long status = 0;
    curl_easy_getinfo(m_handle.get(), CURLINFO_RESPONSE_CODE, &status);
    answer->status = static_cast<int>(status);
    if (result == CURLE_WRITE_ERROR)
      answer->error = "the answer is too long";
    else if (result != CURLE_OK)
      answer->error = curl_easy_strerror(result);
    else if (status >= kFirstError)
      answer->error = fmt::format("the server answered with status {}", status);
    answer->progress = 1;
    answer->isDone = true;
  }

  CURL* handle() const { return m_handle.get(); }
  const std::shared_ptr<HttpAnswer> answer = std::make_shared<HttpAnswer>();

 private:
  template <class T>
  void set(CURLoption option, T value) {
    curl_easy_setopt(m_handle.get(), option, value);
  }

  std::string escaped(const std::string& text) {
    std::unique_ptr<char, decltype(&curl_free)> escaped(
        curl_easy_escape(m_handle.get(), text.data(), static_cast<int>(text.size())), curl_free);
    return escaped.get();
  }

  static std::size_t receive(char* bytes, std::size_t size, std::size_t count, void* answer) {
    std::string& body = static_cast<HttpAnswer*>(answer)->body;
    if (body.size() + size * count > longestAnswer) return 0;  // this ends the request
    body.append(bytes, size * count);
    return size * count;
  }
  static int progress(void* answer, curl_off_t expected, curl_off_t received, curl_off_t, curl_off_t) {
    if (expected > 0) static_cast<HttpAnswer*>(answer)->progress = float(double(received) / double(expected));
    return 0;
  }

  std::unique_ptr<CURL, EndBy<curl_easy_cleanup>> m_handle;
};

// All requests without an answer yet.
struct Traffic {
  std::unique_ptr<CURLM, EndBy<curl_multi_cleanup>> all{curl_multi_init()};
  std::map<CURL*, Request> requests;

  Traffic() { curl_multi_setopt(all.get(), CURLMOPT_MAX_HOST_CONNECTIONS, kMostConnections); }
  ~Traffic() {
    for (auto& [handle, request] : requests) curl_multi_remove_handle(all.get(), handle);
  }
};
std::unique_ptr<Traffic> traffic;

std::shared_ptr<const HttpAnswer> start(Request request) {
  if (!traffic) traffic = std::make_unique<Traffic>();
  auto answer = request.answer;
  curl_multi_add_handle(traffic->all.get(), request.handle());
  traffic->requests.emplace(request.handle(), std::move(request));
  return answer;
}

}  // namespace

std::shared_ptr<const HttpAnswer> get(const std::string& address) {
  return start(Request(address));
}

std::shared_ptr<const HttpAnswer> post(const std::string& address, const Form& form, float secondsAtMost) {
  Request request(address);
  request.send(form, secondsAtMost);
  return start(std::move(request));
}

bool isSecure(std::string_view address) {
  constexpr std::string_view kBeginning = "https:";
  return address.size() > kBeginning.size() &&
         strncasecmp(address.data(), kBeginning.data(), kBeginning.size()) == 0;
}

void step() {
  if (!traffic || traffic->requests.empty()) return;
  int running = 0, waiting = 0;
  curl_multi_perform(traffic->all.get(), &running);
  while (CURLMsg* message = curl_multi_info_read(traffic->all.get(), &waiting)) {
    if (message->msg != CURLMSG_DONE) continue;
    CURL* handle = message->easy_handle;
    CURLcode result = message->data.result;  // removing the handle deletes the message
    curl_multi_remove_handle(traffic->all.get(), handle);
    auto finished = traffic->requests.extract(handle);
    finished.mapped().finish(result);
  }
}

void forget() {
  traffic.reset();
}

bool isBusy() {
  return traffic && !traffic->requests.empty();
}

}  // namespace Http
