#include <gtest/gtest.h>
#include <httplib.h>
#include <json/json.h>

#include <atomic>
#include <chrono>
#include <mutex>
#include <semaphore>
#include <thread>

#include "engine/Clock.h"
#include "engine/Texture.h"
#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/DebugManager.h"
#include "src/net/QJCurl.h"
#include "src/net/QJSsl.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/zupCurl.h"
#include "src/platform/zupSaveData.h"
#include "tests/Stage.h"
#include "tests/TemporaryFolder.h"
#include "tests/net/Packed.h"

namespace {

using namespace std::chrono_literals;
using List = std::vector<int>;

std::vector<int> receivedNumbers;

void receiveNumber(const Reply& reply) { receivedNumbers.push_back(reply["data"].at(0).asInt()); }
void throwError(const Reply&) { throw std::runtime_error("error in a handler"); }

std::vector<std::string> results;

void noteResult(const Reply& reply) {
  results.push_back(reply.ok() ? std::to_string(reply["data"].at(0).asInt())
                               : "refused " + reply.echo().at(1).at(0).asText());
}

std::vector<std::string> refusals;

void noteRefusal(const Reply& reply) {
  refusals.push_back(std::to_string(reply.code()) + (reply.wasRefused() ? " " : " uncertain ") +
                     reply.echo().at(0).asText());
}

std::string outcome;
int checks = 0;

void noteOutcome(const Reply& reply) {
  outcome = reply.ok() ? "accepted" : reply.wasRefused() ? "refused" : "uncertain";
  if (reply.ok() && reply["data"].at(0).asInt() < 0) throw std::runtime_error("negative number");
}

const ReplyHandlers outcomeReplies({{"test.pay", noteOutcome, 2, [] { ++checks; }},
                                    {"test.ask", noteOutcome, harmlessIfLost}});

const ReplyHandlers handlers({{"test.number", receiveNumber},
                              {"test.throw", throwError},
                              {"test.result", noteResult},
                              {"test.refuse", noteRefusal}});

/// Records all requests. `reply` returns the reply to each of them.
struct GameServer {
  std::mutex mutex;
  std::vector<std::string> requests;
  std::function<std::string(const std::string& body)> reply = [](const std::string&) { return std::string(); };

  void add(httplib::Server& http) {
    for (const std::string path : {"/user.php", "/license.php", "/qjlive.php"})
      addPostHandler(http, path, [this, path](const std::string& body) {
        {
          const std::lock_guard lock(mutex);
          requests.push_back(path + " " + body);
        }
        return reply(body);
      });
  }
  size_t count() {
    const std::lock_guard lock(mutex);
    return requests.size();
  }
};

/// Replies to a request of mode "test.number" with the number that it contains.
std::string echoNumber(const std::string& body) {
  Json::Value request;
  std::istringstream(body.substr(4)) >> request;
  return packedReply("test.number", 0, List{request["data"][0].asInt()});
}

class Transport : public testing::Test {
 protected:
  Transport() { buildSettings().gameServer = buildSettings().platformServer = server.address(); }

  void sendNumber(int number) { Request("test.number").addNumber(number).send(ServerScript::user); }
  bool waitForReplies(size_t count) {
    return stage->waitFor([&] {
      QJSsl::pooling();
      return receivedNumbers.size() >= count;
    });
  }
  /// Gives the game these bytes, as if the server had sent them.
  void receiveBytes(const std::string& bytes) {
    QJSsl::insertMsgQueue({{}, bytes}, {});
    QJSsl::pooling();
  }

  GameServer game;
  const Server server{"gameServer", [this](httplib::Server& http) { game.add(http); }};
  std::optional<Stage> stage{std::in_place};
};

TEST_F(Transport, RequestIsOneLineOfJson) {
  ZupGameData& player = *ZupGameData::sharedData();
  player.setUserID("123");
  player.setSesskey("key");
  player.setValueDB("2");
  Request("licensemy").addUserId().send(ServerScript::license);
  Request("init")
      .addText("a\"b\\\n\x01 &+%한")
      .addNumber(8589934592)
      .addList({})
      .addEcho(Value::List{1, "1"}, 2)
      .send(ServerScript::user);
  Request("rdate").addEcho().send(ServerScript::user);
  Request("photo").addText(std::string(100'000, 'x')).addDataAsEcho().send(ServerScript::user);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 4; }));
  EXPECT_EQ(game.requests[0],
            R"(/license.php req={"data":[123],"db":2,"mode":"licensemy","rdata":"licensemy","sesskey":"key"})");
  EXPECT_EQ(game.requests[1],
            "/user.php req={\"data\":[\"a\\\"b\\\\\\n\\u0001 &+%한\",8589934592,null],"
            "\"mode\":\"init\",\"rdata\":\"init\",\"rdata2\":[[1,\"1\"],2]}");
  EXPECT_EQ(game.requests[2],
            R"(/user.php req={"db":2,"mode":"rdate","rdata":"rdate","rdata2":null,"sesskey":"key"})");
  EXPECT_GT(game.requests[3].size(), 200'000u);
}

TEST_F(Transport, SendsOneRequestAtATimeAndKeepsTheirOrder) {
  std::atomic<int> openRequests = 0;
  std::atomic<int> mostOpenRequests = 0;
  game.reply = [&](const std::string& body) {
    mostOpenRequests = std::max<int>(mostOpenRequests, ++openRequests);
    std::this_thread::sleep_for(1ms);
    --openRequests;
    return echoNumber(body);
  };
  constexpr int count = 80;
  for (int i = 0; i < count; ++i) sendNumber(i);
  // Fifty replies are in the queue, and one more waits until there is room. The other requests aren't sent yet.
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 51; }));
  std::this_thread::sleep_for(50ms);
  EXPECT_EQ(game.count(), 51u);
  ASSERT_TRUE(waitForReplies(count));
  for (int i = 0; i < count; ++i) EXPECT_EQ(receivedNumbers[i], i);
  EXPECT_EQ(mostOpenRequests, 1);
}

TEST_F(Transport, UnreachableServerIsTriedForAtLeast18Seconds) {
  buildSettings().gameServer = "http://127.0.0.1:1";
  const double start = gameClock::now();
  sendNumber(1);
  ASSERT_TRUE(stage->waitFor([] { return !QJCurl::isConnected; }));
  EXPECT_GE(gameClock::now() - start, 18);
  QJSsl::pooling();
  EXPECT_FALSE(QJSsl::areRepliesIgnored);
}

TEST_F(Transport, RepeatedRequestKeepsItsKey) {
  std::vector<std::string> keys;
  const Server failingServer("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      keys.push_back(request.get_header_value("Idempotency-Key"));
      constexpr int announcedBytes = 10;
      const auto hangUp = [](size_t, size_t, httplib::DataSink&) { return false; };
      if (keys.size() == 1) response.set_content_provider(announcedBytes, "text/plain", hangUp);
      else if (keys.size() == 2) response.status = 500;
      else if (keys.size() == 3) response.status = 504;
      else response.set_content(echoNumber(request.body), "text/plain");
    });
  });
  buildSettings().gameServer = failingServer.address();
  sendNumber(1);
  sendNumber(2);
  ASSERT_TRUE(waitForReplies(2));
  EXPECT_EQ(receivedNumbers, (List{1, 2}));
  ASSERT_EQ(keys.size(), 5u);
  EXPECT_FALSE(keys[0].empty());
  for (const size_t repetition : {1, 2, 3}) EXPECT_EQ(keys[repetition], keys[0]);
  EXPECT_NE(keys[4], keys[0]);
}

/// Some simple web servers don't tell the length of a reply, but close the connection at its end.
TEST_F(Transport, ReplyCanEndWhenItsConnectionCloses) {
  std::atomic<int> requestCount = 0;
  const Server simpleServer("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      ++requestCount;
      response.set_content_provider("text/plain",
                                    [reply = echoNumber(request.body)](size_t, httplib::DataSink& sink) {
                                      sink.write(reply.data(), reply.size());
                                      sink.done();
                                      return true;
                                    });
    });
  });
  buildSettings().gameServer = simpleServer.address();
  sendNumber(7);
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(receivedNumbers, List{7});
  EXPECT_EQ(requestCount, 1);
}

TEST_F(Transport, ServerErrorCountsAsARefusal) {
  const struct {
    int status;
    const char* body;
    size_t times;  // how often the request is sent
  } cases[] = {{500, "", 2}, {500, "<html>", 2}, {404, "", 1}, {503, "", 4}};
  for (const auto& [status, body, times] : cases) {
    SCOPED_TRACE(status);
    std::vector<std::string> keys;
    const Server failingServer("gameServer", [&](httplib::Server& http) {
      http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
        keys.push_back(request.get_header_value("Idempotency-Key"));
        response.status = status;
        response.set_content(body, "text/plain");
      });
    });
    buildSettings().gameServer = failingServer.address();
    QJCurl::isServerAnswering = true;
    results.clear();
    Request("test.result").addNumber(7).addList(JsonList().add("slot")).addDataAsEcho().send(ServerScript::user);
    ASSERT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return !results.empty();
    }));
    EXPECT_EQ(results.front(), "refused slot");
    EXPECT_EQ(keys, std::vector(times, keys.front()));
    EXPECT_FALSE(QJSsl::areRepliesIgnored)
        << "the network must not count as lost, because the next request may succeed";
  }
}

/// While the server fails, each request is sent only once. Otherwise the player would have to wait after each tap.
TEST_F(Transport, RequestsAreNotRepeatedWhileTheServerFails) {
  std::atomic<int> requestCount = 0, status = 0;
  const Server server("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request&, httplib::Response& response) {
      ++requestCount;
      response.status = status;
      response.set_content(packedReply("test.result", 0, List{1}), "");
    });
  });
  buildSettings().gameServer = server.address();
  for (const auto& [newStatus, times] : {std::pair(503, 4), {503, 1}, {200, 1}, {503, 4}}) {
    status = newStatus;
    requestCount = 0;
    results.clear();
    Request("test.result").addNumber(7).addList(JsonList().add("slot")).addDataAsEcho().send(ServerScript::user);
    ASSERT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return !results.empty();
    }));
    EXPECT_EQ(requestCount, times);
  }
}

/// The server may be restarting, so a short failure must not count as a lost connection.
TEST_F(Transport, ShortServerOutageDoesNotEndTheConnection) {
  QJCurl::isServerAnswering = false;
  buildSettings().gameServer = "http://127.0.0.1:1";
  sendNumber(1);
  stage->run(5);
  EXPECT_TRUE(QJCurl::isConnected);
}

/// A phone often loses its network while the game is in the background. No request may be given up because of that.
TEST_F(Transport, NoRequestIsGivenUpWhileTheGameIsPaused) {
  std::atomic<int> status = 503;
  const Server server("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      response.status = status;
      response.set_content(echoNumber(request.body), "");
    });
  });
  buildSettings().gameServer = server.address();
  sendNumber(1);
  buildSettings().gameServer = "http://127.0.0.1:1";
  sendNumber(2);
  const auto pauseForAMinute = [&] {
    gameClock::pause();
    stage->run(60);
    QJSsl::pooling();
  };
  pauseForAMinute();
  EXPECT_EQ(receivedNumbers, List{});
  status = 200;
  gameClock::resume();
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(receivedNumbers, List{1});
  pauseForAMinute();
  gameClock::resume();
  stage->run(5);
  EXPECT_TRUE(QJCurl::isConnected) << "the connection must not count as lost, because it may come back in a moment";
}

/// When a request was sent twice, the server may have carried out the first one and refused only the second. The
/// server in this test also doesn't tell which request it refuses, as some don't.
TEST_F(Transport, RefusalOfARepeatedRequestIsUncertain) {
  for (const bool hasFailed : {false, true}) {
    std::atomic<bool> isFailing = hasFailed;
    const Server server("gameServer", [&](httplib::Server& http) {
      http.Post("/user.php", [&](const httplib::Request&, httplib::Response& response) {
        if (isFailing.exchange(false)) response.status = 500;
        else response.set_content(packed(std::map<std::string, int>{{"retCode", 20}}), "text/plain");
      });
    });
    buildSettings().gameServer = server.address();
    Request("test.refuse").addEcho("chair").send(ServerScript::user);
    const size_t before = refusals.size();
    ASSERT_TRUE(stage->waitFor([&] {
      QJSsl::pooling();
      return refusals.size() > before;
    }));
  }
  EXPECT_EQ(refusals, (std::vector<std::string>{"20 chair", "-1 uncertain chair"}));
}

TEST_F(Transport, UnclearReplyCountsNeitherAsAcceptedNorAsRefused) {
  const struct {
    int code;
    List data;
    bool isRepeated;
    const char *afterPayment, *afterQuestion;
  } cases[] = {{0, {1, 2}, false, "accepted", "accepted"}, {0, {1, 2}, true, "accepted", "accepted"},
               {7, {1, 2}, false, "refused", "refused"},   {7, {1, 2}, true, "uncertain", "refused"},
               {0, {1}, false, "uncertain", "accepted"},   {0, {-1, 2}, false, "uncertain", "refused"},
               {-1, {1, 2}, false, "uncertain", "refused"}};
  for (const auto& [code, data, isRepeated, afterPayment, afterQuestion] : cases) {
    SCOPED_TRACE(testing::Message() << code << ' ' << data.size() << ' ' << isRepeated);
    for (const auto& [mode, expected] : {std::pair("test.pay", afterPayment), {"test.ask", afterQuestion}}) {
      checks = 0;
      QJSsl::insertMsgQueue({{}, packedReply(mode, code, data), isRepeated}, {});
      QJSsl::pooling();
      EXPECT_EQ(outcome, expected) << mode;
      EXPECT_EQ(checks, outcome == "uncertain" ? 1 : 0);
    }
  }
}

/// The server may have carried out the save. If it were sent again, it would count twice.
TEST_F(Transport, UnreadableReplyToASaveEndsTheConnection) {
  for (const char* page : {"OK", "<br>Warning: "}) {
    game.reply = [=](const std::string&) { return page; };
    Request("saveactivity").send(ServerScript::user);
    EXPECT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return QJSsl::areRepliesIgnored;
    })) << page;
    QJSsl::areRepliesIgnored = false;
  }
}

TEST_F(Transport, UnreadableReplyEndsTheConnection) {
  receiveBytes("\x05");
  receiveBytes(packed(List{1, 2}));
  receiveBytes(packedReply("test.number", 0, List{1}));
  EXPECT_EQ(receivedNumbers, List{1});
  sendNumber(2);
  ASSERT_TRUE(stage->waitFor([] {
    QJSsl::pooling();
    return QJSsl::areRepliesIgnored;
  }));
  receiveBytes(packedReply("test.number", 0, List{3}));
  EXPECT_EQ(receivedNumbers, List{1});
}

TEST_F(Transport, EachReplyReachesItsHandler) {
  receiveBytes(packedReply("test.unknown", 0, List{1}));
  receiveBytes(packedReply("test.throw", 0, List{2}));
  receiveBytes(packedReply("test.number", 3, List{3}));
  receiveBytes(packedReply("test.number", 5, List{4}));
  receiveBytes(packedReply("test.number", "0", List{5}));
  receiveBytes(packed(std::map<std::string, std::string>{{"rdata", "test.number"}}));
  EXPECT_EQ(receivedNumbers, (List{4, 5}));

  std::set<std::string> modes;
  for (const auto& row : ReplyHandlers::all())
    EXPECT_TRUE(modes.insert(row.requestName).second) << row.requestName << " has two handlers";
}

TEST_F(Transport, RepliesToThePreviousSessionAreIgnored) {
  game.reply = echoNumber;
  sendNumber(1);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 1; }));
  ZupGameData::sharedData()->clearSession();
  sendNumber(2);
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(receivedNumbers, List{2});
}

TEST_F(Transport, UnusableReplyReachesItsHandlerAsARefusal) {
  for (const std::string& reply :
       {packedReply("", 0, List{1}),                                    // doesn't tell to which request it belongs
        std::string("<html>"), packedReply("test.number", 0, List{1}),  // belongs to another request
        packedReply("test.result", 0, std::vector<int64_t>{int64_t{1} << 40})}) {
    game.reply = [&](const std::string&) { return reply; };
    Request("test.result")
        .addNumber(7)
        .addList(JsonList().add("slot").add(3))
        .addDataAsEcho()
        .send(ServerScript::user);
    const size_t before = results.size();
    ASSERT_TRUE(stage->waitFor([&] {
      QJSsl::pooling();
      return results.size() > before;
    }));
  }
  EXPECT_EQ(results, (std::vector<std::string>{"1", "refused slot", "refused slot", "refused slot"}))
      << "the refusals must contain the data that the request wants back";
  EXPECT_TRUE(receivedNumbers.empty());
}

TEST_F(Transport, UnreadablePictureIsReportedOnlyOnce) {
  std::mutex mutex;
  std::vector<std::string> reports;
  const Server log("logServer", [&](httplib::Server& http) {
    http.Get("/img_err_log.php", [&](const httplib::Request& request, httplib::Response&) {
      const std::lock_guard lock(mutex);
      reports.push_back(request.get_param_value("log"));
    });
  });
  buildSettings().logServer = log.address();
  buildSettings().resourceServer = "http://pictures";
  textures::setUnreadableFileCallback(DebugManager::SendLog_GetDataFileFail);
  for (const char* file : {"a&b 한.png", "a&b 한.png", "last.png"}) EXPECT_FALSE(textures::load(file));
  ASSERT_TRUE(stage->waitFor([&] {
    const std::lock_guard lock(mutex);
    return !reports.empty() && reports.back().find("last.png") != std::string::npos;
  }));
  ASSERT_EQ(reports.size(), 2u);
  EXPECT_EQ(reports[0], "Prismelle_real_file_error:a&b 한.png (cdn_http://pictures/patch_new)");
}

TEST_F(Transport, GameEndsWithoutWaitingForASilentServer) {
  // Static, because the server's thread may end a little later than the test.
  static std::binary_semaphore isTestOver{0};
  static std::atomic<bool> hasGameWaited = false;
  game.reply = [](const std::string&) {
    hasGameWaited = !isTestOver.try_acquire_for(10s);
    return std::string();
  };
  sendNumber(1);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 1; }));
  stage.reset();
  EXPECT_FALSE(hasGameWaited);
  isTestOver.release();
}

TEST_F(Transport, GameEndsEvenIfRepliesAreUnread) {
  game.reply = echoNumber;
  for (int i = 0; i < 60; ++i) sendNumber(i);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 51; }));
  stage.reset();
}

TEST_F(Transport, ProfileComesFromThePlatformServer) {
  // The nickname was cut within its last character.
  game.reply = [](const std::string&) {
    return R"({"r":0,"m":"cprofile","a":["next","\ud55c\" } \ud83d\ude00 \ud83d","http:\/\/photo","",""]})";
  };
  ZMP::zupCurl::requestToSeverAsync(R"({"mode":"cprofile","data":[")" + std::string(300, '+') + "\"]}", 0);
  ASSERT_TRUE(stage->waitFor([] { return zupSaveData::sharedZupSaveData()->getNextKey() == "next"; }));
  EXPECT_EQ(ZMPManagerAndroid::getInstance()->m_picPath, "http://photo");
  EXPECT_TRUE(game.requests[0].starts_with("/qjlive.php req=%7B%22mode%22"));
  EXPECT_GT(game.requests[0].size(), 900u);
}

TEST_F(Transport, LateProfileIsNotGivenToTheNextPlayer) {
  game.reply = [](const std::string&) {
    return R"({"r":0,"m":"cprofile","a":["next","단비","http://danbi","",""]})";
  };
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->signIn("4001", false);
  platform->setDRXState(ZMPManager::sessionRunning);
  zupSaveData::sharedZupSaveData()->saveMainKey("key");
  platform->reqUserProfile(4001);
  platform->signIn("4002", false);
  ASSERT_TRUE(stage->waitFor([] { return zupSaveData::sharedZupSaveData()->getNextKey() == "next"; }));
  EXPECT_EQ(platform->m_picPath, "");
  EXPECT_EQ(Account::current().nickname, "");
}

TEST_F(Transport, ProfileRequestIsAlwaysForThePlayersOwnProfile) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->setMemberNo(4001);
  platform->reqUserProfile(2002);  // not signed in
  platform->setDRXState(ZMPManager::sessionRunning);
  platform->reqUserProfile(2002);  // on a device without a key
  zupSaveData::sharedZupSaveData()->saveMainKey("key");
  platform->reqUserProfile(2002);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() > 0; }));
  EXPECT_EQ(game.count(), 1u);
  EXPECT_TRUE(game.requests[0].ends_with("%22N002%22%2C%224001%22%5D%7D")) << game.requests[0];
}

TEST(QJCurl, CreatesNestedFoldersUnlessTheirPathIsTooLong) {
  const TemporaryFolder folder;
  EXPECT_TRUE(QJCurl::directoryCenter(folder.path, "a/b/c"));
  EXPECT_TRUE(std::filesystem::is_directory(folder.path / "a/b/c"));
  const std::string tooLong = "d/" + std::string(249, 'e') + "/" + std::string(259, 'f');
  ASSERT_EQ(tooLong.size(), 511u);
  EXPECT_FALSE(QJCurl::directoryCenter(folder.path, tooLong));
  EXPECT_FALSE(std::filesystem::exists(folder.path / "d"));
}

}  // namespace
