/*
 * Answers HTTP requests on the loopback address from a background thread, one connection after
 * another. serve() accepts a connection, and respond() reads the request, notes it and sends what
 * answer() has stored for its path. The test and the thread share answers and requests under
 * m_mutex. Silent connections stay open until the destructor has joined the thread.
 */
#include "tests/support/HttpServer.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/base/Numbers.h"

namespace {

constexpr std::string_view kLength = "Content-Length: ";
constexpr std::string_view kEndOfHead = "\r\n\r\n";
// A test may end before the game has sent what it wanted. Then this server must end, too.
constexpr timeval kPatience{.tv_sec = 10};

std::size_t lengthOfBody(const std::string& head) {
  std::size_t at = head.find(kLength);
  // A request without this header, in just this spelling, counts as one without a body.
  if (at == head.npos) return 0;
  at += kLength.size();
  return toInt(std::string_view(head).substr(at, head.find('\r', at) - at), 0);
}

// Returns head and body of the request, or less when the connection ends early.
std::string receive(int connection) {
  // Limits each wait in recv, which then returns -1, and the loop below ends with what has
  // arrived.
  setsockopt(connection, SOL_SOCKET, SO_RCVTIMEO, &kPatience, sizeof kPatience);
  std::string request;
  for (char bytes[4096];;) {
    ssize_t count = recv(connection, bytes, sizeof bytes, 0);
    if (count <= 0) return request;
    request.append(bytes, count);
    std::size_t end = request.find(kEndOfHead);
    // The body must be complete, too: with the end of the head at 100 and a length of 20, that
    // takes 124 bytes.
    if (end != request.npos && request.size() >= end + kEndOfHead.size() + lengthOfBody(request))
      return request;
  }
}

}  // namespace

HttpServer::HttpServer() : m_socket(socket(AF_INET, SOCK_STREAM, 0)) {
  sockaddr_in here{};
  here.sin_family = AF_INET;
  here.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  // The port in here is still 0, so the system picks a free one, and address() asks which.
  if (bind(m_socket, reinterpret_cast<sockaddr*>(&here), sizeof here) != 0 ||
      listen(m_socket, SOMAXCONN) != 0)
    throw std::runtime_error("cannot listen on this machine");
  m_thread = std::thread([this] { serve(); });
}

HttpServer::~HttpServer() {
  // Wakes the thread from accept, which then fails and ends serve(). Without this the join would
  // wait forever.
  shutdown(m_socket, SHUT_RDWR);
  m_thread.join();
  for (int connection : m_silent) close(connection);
  close(m_socket);
}

std::string HttpServer::address() const {
  sockaddr_in here{};
  socklen_t size = sizeof here;
  getsockname(m_socket, reinterpret_cast<sockaddr*>(&here), &size);
  return fmt::format("http://127.0.0.1:{}", ntohs(here.sin_port));
}

void HttpServer::answer(const std::string& path, std::string body, int status) {
  std::lock_guard lock(m_mutex);
  m_answers[path] = {std::move(body), status};
}

std::vector<std::string> HttpServer::requests() {
  std::lock_guard lock(m_mutex);
  return m_requests;
}

void HttpServer::serve() {
  for (int connection; (connection = accept(m_socket, nullptr, nullptr)) >= 0;) respond(connection);
}

void HttpServer::respond(int connection) {
  std::string request = receive(connection);
  std::string line = request.substr(0, request.find(" HTTP/"));
  // "GET /items.xml" gives "/items.xml". Without a space, npos + 1 wraps to 0 and the whole line
  // is the path.
  std::string path = line.substr(std::min(line.find(' ') + 1, line.size()));
  std::string body = request.substr(std::min(request.find(kEndOfHead), request.size()));
  body.erase(0, kEndOfHead.size());
  std::lock_guard lock(m_mutex);
  m_requests.push_back(body.empty() ? line : line + " " + body);
  // An unknown path gets a new entry here, with the default status 404.
  Answer answer = m_answers[path];
  if (answer.status == kSilent) return m_silent.push_back(connection);
  std::string text = fmt::format(
      "HTTP/1.1 {} -\r\n{}{}\r\nConnection: close\r\n\r\n{}", answer.status, kLength, answer.body.size(),
      answer.body);
  // The game may have hung up already; without the flag, SIGPIPE could end the test program.
  send(connection, text.data(), text.size(), MSG_NOSIGNAL);
  close(connection);
}
