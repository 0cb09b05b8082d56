// A small web server on this machine, from which tests download.
//
//   HttpServer server;
//   server.answer("/items.xml", "<ArrayOfItem/>");
//   auto page = Http::get(server.address() + "/items.xml");
#pragma once

#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

class HttpServer {
 public:
  HttpServer();
  ~HttpServer();

  std::string address() const;  // "http://127.0.0.1:40123"

  static constexpr int kSilent = 0;  // as a status: the server takes the request and never answers
  // For all other paths the server answers 404.
  void answer(const std::string& path, std::string body, int status = 200);

  std::vector<std::string> requests();  // "GET /items.xml", "POST /score name=a&value=1"

 private:
  struct Answer {
    std::string body;
    int status = 404;
  };
  void serve();
  void respond(int connection);

  int m_socket;
  std::vector<int> m_silent;  // connections left without an answer
  std::mutex m_mutex;         // guards the members below
  std::map<std::string, Answer> m_answers;
  std::vector<std::string> m_requests;
  std::thread m_thread;  // the last member, so that the thread starts when all others exist
};
