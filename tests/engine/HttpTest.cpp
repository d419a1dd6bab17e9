#include "engine/Http.h"

#include <gtest/gtest.h>
#include <httplib.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>
#include <semaphore>
#include <thread>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "sandbox/Server.h"
#include "tests/Stage.h"

namespace {

using Outcome = http::Reply::Outcome;
using namespace std::chrono_literals;

/// The server replies to requests for /silent only when the test is over, or after 20 seconds. `lateReplies` counts
/// the second case, in which the client has waited too long.
std::counting_semaphore<> isTestOver{0};
std::atomic<int> lateReplies = 0;

void addHandlers(httplib::Server& server) {
  addPostHandler(server, "/echo", [](const std::string& body) { return body; });
  server.Post("/key", [](const httplib::Request& request, httplib::Response& response) {
    response.set_content(request.get_header_value("Idempotency-Key"), "text/plain");
  });
  server.Post(R"(/moved/(\d+))", [](const httplib::Request& request, httplib::Response& response) {
    response.set_redirect("/echo", std::stoi(request.matches[1]));
  });
  server.Get("/photo 1.png", [](const httplib::Request&, httplib::Response& response) {
    response.set_content(std::string(1000, 'x'), "image/png");
  });
  server.Get("/silent", [](const httplib::Request&, httplib::Response&) {
    if (!isTestOver.try_acquire_for(20s)) ++lateReplies;
  });
  server.Get("/circle",
             [](const httplib::Request&, httplib::Response& response) { response.set_redirect("/circle"); });
  server.Get("/cut", [](const httplib::Request&, httplib::Response& response) {
    response.set_content_provider(1000, "text/plain", [](size_t, size_t, httplib::DataSink& sink) {
      sink.write("half", 4);
      return false;
    });
  });
}

class Http : public testing::Test {
 protected:
  ~Http() override { isTestOver.release(100); }

  const Server server{"gameServer", addHandlers};
  std::string urlOf(const std::string& path) const { return server.address() + path; }
};

TEST_F(Http, PostsTextsAndFetchesFiles) {
  const std::string body = "a=1+1&b=%" + std::string(30'000, 'b');
  EXPECT_TRUE(http::sendAndWait({.url = urlOf("/echo"), .body = body}).body == body);
  for (const char* path : {"/moved/301", "/moved/302"})
    EXPECT_EQ(http::sendAndWait({.url = urlOf(path), .body = "a"}).body, "a");

  int64_t receivedBytes = 0;
  const auto photo = http::sendAndWait({.url = urlOf("/" + http::escapeForUrl("photo 1.png")),
                                        .onProgress = [&](int64_t, int64_t received) { receivedBytes = received; }});
  EXPECT_TRUE(photo.isSuccessful());
  EXPECT_EQ(photo.contentType, "image/png");
  EXPECT_EQ(receivedBytes, 1000);
}

TEST_F(Http, RequestsToThisMachineIgnoreTheProxy) {
  setenv("http_proxy", "http://127.0.0.1:1", true);
  EXPECT_EQ(http::sendAndWait({.url = urlOf("/echo"), .body = "a"}).body, "a");
}

/// The server carries out only one request for each key.
TEST_F(Http, EachRequestSendsItsOwnKey) {
  for (const char* key : {"one", "two", ""})
    EXPECT_EQ(http::sendAndWait({.url = urlOf("/key"), .body = "", .requestKey = key}).body, key);
}

TEST_F(Http, ReplyTellsHowARequestFailed) {
  const auto missing = http::sendAndWait({.url = urlOf("/missing")});
  EXPECT_EQ(missing.status, 404);
  EXPECT_FALSE(missing.isSuccessful());
  const auto cut = http::sendAndWait({.url = urlOf("/cut")});
  EXPECT_EQ(cut.outcome, Outcome::brokenOff);
  EXPECT_EQ(cut.body, "half");
  EXPECT_EQ(http::sendAndWait({.url = urlOf("/photo%201.png"), .maxReplyBytes = 999}).outcome, Outcome::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = urlOf("/silent"), .timeoutSeconds = 1}).outcome, Outcome::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = urlOf("/circle")}).outcome, Outcome::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = "http://127.0.0.1:1/"}).outcome, Outcome::noConnection);
  EXPECT_EQ(http::sendAndWait({.url = "file:///etc/hostname"}).body, "");
}

/// Returns how a request ends if the server sends exactly `reply` and then closes the connection.
Outcome outcomeOf(const std::string& reply) {
  const int listener = socket(AF_INET, SOCK_STREAM, 0);
  sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
  socklen_t size = sizeof address;
  bind(listener, reinterpret_cast<sockaddr*>(&address), size);
  listen(listener, 1);
  getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
  const std::jthread server([&] {
    const int connection = accept(listener, nullptr, nullptr);
    std::array<char, 1000> request;
    if (recv(connection, request.data(), request.size(), 0) > 0) send(connection, reply.data(), reply.size(), 0);
    close(connection);
    close(listener);
  });
  return http::sendAndWait({.url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port))}).outcome;
}

TEST(HttpReply, IsCompleteOnlyIfItsEndIsKnown) {
  const std::string head = "HTTP/1.1 200 OK\r\n";
  EXPECT_EQ(outcomeOf(head + "Content-Le"), Outcome::brokenOff);
  EXPECT_EQ(outcomeOf(head + "\r\nhalf"), Outcome::brokenOff);
  EXPECT_EQ(outcomeOf(head + "Content-Length: 5\r\n\r\nwhole"), Outcome::complete);
  EXPECT_EQ(outcomeOf(head + "Transfer-Encoding: chunked\r\n\r\n5\r\nwhole\r\n0\r\n\r\n"), Outcome::complete);
  EXPECT_EQ(outcomeOf("HTTP/1.1 204 No Content\r\n\r\n"), Outcome::complete);
  EXPECT_EQ(outcomeOf("HTTP/1.0 200 OK\r\n\r\nwhole"), Outcome::complete);
}

TEST(HttpConnection, IsReusedUnlessTheMachineHasSlept) {
  httplib::Server server;
  server.Get("/", [](const httplib::Request& request, httplib::Response& response) {
    response.set_content(std::to_string(request.remote_port), "text/plain");
  });
  const std::string address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
  const std::jthread serverThread([&] { server.listen_after_bind(); });
  const std::string clientPort = http::sendAndWait({.url = address}).body;
  EXPECT_EQ(http::sendAndWait({.url = address}).body, clientPort);
  gameClock::pause();  // as if the machine slept for an hour
  gameClock::advance(3600);
  gameClock::resume();
  server.set_keep_alive_max_count(1);  // otherwise stop() would wait five seconds for another request
  const std::string newPort = http::sendAndWait({.url = address}).body;
  EXPECT_TRUE(!newPort.empty() && newPort != clientPort) << newPort;
  server.stop();
}

TEST_F(Http, OpenRequestsEndWithTheApplication) {
  std::vector<std::jthread> workers;
  {
    const Stage stage;
    for (int i = 0; i < 30; ++i) workers.emplace_back([&] { http::sendAndWait({.url = urlOf("/silent")}); });
    for (int i = 0; i < 4; ++i) application::runAtEnd([&] { workers.pop_back(); });
    std::this_thread::sleep_for(200ms);
  }
  workers.clear();
  EXPECT_EQ(lateReplies, 0);
}

}  // namespace
