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

using End = http::Reply::Outcome;
using namespace std::chrono_literals;

/// The server answers requests for /silent only when the test is over, or after 20 seconds. `lateAnswers` counts the
/// second case, in which the client has waited too long.
std::counting_semaphore<> isOver{0};
std::atomic<int> lateAnswers = 0;

void answer(httplib::Server& server) {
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
    if (!isOver.try_acquire_for(20s)) ++lateAnswers;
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
  ~Http() override { isOver.release(100); }

  const Server server{"gameServer", answer};
  std::string at(const std::string& path) const { return server.address() + path; }
};

TEST_F(Http, PostsWhatItIsGivenAndFetchesFiles) {
  const std::string body = "a=1+1&b=%" + std::string(30'000, 'b');
  EXPECT_TRUE(http::sendAndWait({.url = at("/echo"), .body = body}).body == body);
  for (const char* from : {"/moved/301", "/moved/302"})
    EXPECT_EQ(http::sendAndWait({.url = at(from), .body = "a"}).body, "a");

  int64_t seen = 0;
  const auto photo = http::sendAndWait(
      {.url = at("/" + http::escape("photo 1.png")), .onProgress = [&](int64_t, int64_t now) { seen = now; }});
  EXPECT_TRUE(photo.isSuccessful());
  EXPECT_EQ(photo.contentType, "image/png");
  EXPECT_EQ(seen, 1000);
}

TEST_F(Http, NoProxyStandsBeforeThisMachine) {
  setenv("http_proxy", "http://127.0.0.1:1", true);
  EXPECT_EQ(http::sendAndWait({.url = at("/echo"), .body = "a"}).body, "a");
}

/// Each request sends its own key. Otherwise the server would take it for a repetition of another request.
TEST_F(Http, NoQuestionTakesTheKeyOfAnother) {
  for (const char* key : {"one", "two", ""})
    EXPECT_EQ(http::sendAndWait({.url = at("/key"), .body = "", .key = key}).body, key);
}

TEST_F(Http, TellsHowAnExchangeFailed) {
  const auto missing = http::sendAndWait({.url = at("/missing")});
  EXPECT_EQ(missing.status, 404);
  EXPECT_FALSE(missing.isSuccessful());
  const auto cut = http::sendAndWait({.url = at("/cut")});
  EXPECT_EQ(cut.outcome, End::brokenOff);
  EXPECT_EQ(cut.body, "half");
  EXPECT_EQ(http::sendAndWait({.url = at("/photo%201.png"), .largestReply = 999}).outcome, End::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = at("/silent"), .timeoutSeconds = 1}).outcome, End::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = at("/circle")}).outcome, End::brokenOff);
  EXPECT_EQ(http::sendAndWait({.url = "http://127.0.0.1:1/"}).outcome, End::noConnection);
  EXPECT_EQ(http::sendAndWait({.url = "file:///etc/hostname"}).body, "");
}

/// Returns how a request ends if the server sends exactly `reply` and then closes the connection.
End endOf(const std::string& reply) {
  const int listener = socket(AF_INET, SOCK_STREAM, 0);
  sockaddr_in place{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
  socklen_t size = sizeof place;
  bind(listener, reinterpret_cast<sockaddr*>(&place), size);
  listen(listener, 1);
  getsockname(listener, reinterpret_cast<sockaddr*>(&place), &size);
  const std::jthread server([&] {
    const int line = accept(listener, nullptr, nullptr);
    std::array<char, 1000> question;
    if (recv(line, question.data(), question.size(), 0) > 0) send(line, reply.data(), reply.size(), 0);
    close(line);
    close(listener);
  });
  return http::sendAndWait({.url = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port))}).outcome;
}

TEST(HttpReply, IsWholeOnlyWhenItsEndIsKnown) {
  const std::string head = "HTTP/1.1 200 OK\r\n";
  EXPECT_EQ(endOf(head + "Content-Le"), End::brokenOff);
  EXPECT_EQ(endOf(head + "\r\nhalf"), End::brokenOff);
  EXPECT_EQ(endOf(head + "Content-Length: 5\r\n\r\nwhole"), End::complete);
  EXPECT_EQ(endOf(head + "Transfer-Encoding: chunked\r\n\r\n5\r\nwhole\r\n0\r\n\r\n"), End::complete);
  EXPECT_EQ(endOf("HTTP/1.1 204 No Content\r\n\r\n"), End::complete);
  EXPECT_EQ(endOf("HTTP/1.0 200 OK\r\n\r\nwhole"), End::complete);
}

TEST(HttpLine, IsKeptForTheNextQuestionUnlessTheMachineHasSlept) {
  httplib::Server server;
  server.Get("/", [](const httplib::Request& request, httplib::Response& response) {
    response.set_content(std::to_string(request.remote_port), "text/plain");
  });
  const std::string address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
  const std::jthread answering([&] { server.listen_after_bind(); });
  const std::string line = http::sendAndWait({.url = address}).body;
  EXPECT_EQ(http::sendAndWait({.url = address}).body, line);
  gameClock::pause();  // as if the machine slept for an hour
  gameClock::advance(3600);
  gameClock::resume();
  server.set_keep_alive_max_count(1);  // otherwise stop() would wait five seconds for another request
  EXPECT_NE(http::sendAndWait({.url = address}).body, line);
  server.stop();
}

TEST_F(Http, EveryExchangeEndsWithTheApplication) {
  std::vector<std::jthread> workers;
  {
    const Stage stage;
    for (int i = 0; i < 30; ++i) workers.emplace_back([&] { http::sendAndWait({.url = at("/silent")}); });
    for (int i = 0; i < 4; ++i) application::atEnd([&] { workers.pop_back(); });
    std::this_thread::sleep_for(200ms);
  }
  workers.clear();
  EXPECT_EQ(lateAnswers, 0);
}

TEST(Clock, LetsWorkersWaitForIt) {
  const Stage stage;
  std::atomic<int> turns = 0;
  std::jthread worker([&](std::stop_token stop) {
    while (gameClock::wait(6, stop)) ++turns;
  });
  for (int expected = 1; expected <= 3; ++expected) {
    std::this_thread::sleep_for(20ms);
    gameClock::advance(4);
    std::this_thread::sleep_for(20ms);
    EXPECT_EQ(turns, expected - 1);
    const auto before = static_cast<float>(gameClock::now());
    gameClock::pause();
    gameClock::advance(60);
    gameClock::pause();  // some phones report it twice
    std::this_thread::sleep_for(20ms);
    EXPECT_EQ(turns, expected - 1) << "no waiting time may end while the game is paused";
    EXPECT_FLOAT_EQ(static_cast<float>(gameClock::now()), before);
    gameClock::resume();
    EXPECT_FLOAT_EQ(static_cast<float>(gameClock::now()), before);
    // This takes two seconds of the game's clock, or more if the worker thread began to wait late.
    for (; turns < expected; std::this_thread::sleep_for(1ms)) gameClock::advance(1);
  }
}

}  // namespace
