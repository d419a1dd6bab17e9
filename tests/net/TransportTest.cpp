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

std::vector<int> heard;

void hear(const Reply& reply) { heard.push_back(reply["data"].at(0).asInt()); }
void stumble(const Reply&) { throw std::runtime_error("stumbled"); }

std::vector<std::string> counted;

void count(const Reply& reply) {
  counted.push_back(reply.ok() ? std::to_string(reply["data"].at(0).asInt())
                               : "refused " + reply.echo().at(1).at(0).asText());
}

std::vector<std::string> refused;

void noteRefusal(const Reply& reply) {
  refused.push_back(std::to_string(reply.code()) + (reply.wasRefused() ? " " : " in doubt ") +
                    reply.echo().at(0).asText());
}

std::string word;
int looks = 0;

void noteWord(const Reply& reply) {
  word = reply.ok() ? "yes" : reply.wasRefused() ? "no" : "nobody knows";
  if (reply.ok() && reply["data"].at(0).asInt() < 0) throw std::runtime_error("debts");
}

const Replies paid({{"test.pay", noteWord, 2, [] { ++looks; }}, {"test.ask", noteWord, harmless}});

const Replies replies(
    {{"test.hear", hear}, {"test.stumble", stumble}, {"test.count", count}, {"test.refuse", noteRefusal}});

/// Records all requests. `answer` returns the reply to each of them.
struct GameServer {
  std::mutex mutex;
  std::vector<std::string> posts;
  std::function<std::string(const std::string& body)> answer = [](const std::string&) { return std::string(); };

  void add(httplib::Server& http) {
    for (const std::string path : {"/user.php", "/license.php", "/qjlive.php"})
      addPostHandler(http, path, [this, path](const std::string& body) {
        {
          const std::lock_guard lock(mutex);
          posts.push_back(path + " " + body);
        }
        return answer(body);
      });
  }
  size_t count() {
    const std::lock_guard lock(mutex);
    return posts.size();
  }
};

/// Answers a request of mode "test.hear" with its own "data".
std::string sendBack(const std::string& body) {
  Json::Value request;
  std::istringstream(body.substr(4)) >> request;
  return packedReply("test.hear", 0, List{request["data"][0].asInt()});
}

class Transport : public testing::Test {
 protected:
  Transport() { buildSettings().gameServer = buildSettings().platformServer = server.address(); }

  void ask(int number) { Request("test.hear").num(number).send(Procedure::user); }
  bool waitForReplies(size_t count) {
    return stage->waitFor([&] {
      QJSsl::pooling();
      return heard.size() >= count;
    });
  }
  /// Gives the game these bytes, as if the server had sent them.
  void handle(const std::string& bytes) {
    QJSsl::insertMsgQueue({{}, bytes}, {});
    QJSsl::pooling();
  }

  GameServer game;
  const Server server{"gameServer", [this](httplib::Server& http) { game.add(http); }};
  std::optional<Stage> stage{std::in_place};
};

TEST_F(Transport, ARequestIsOneLineOfText) {
  ZupGameData& player = *ZupGameData::sharedData();
  player.setUserID("123");
  player.setSesskey("key");
  player.setValueDB("2");
  Request("licensemy").userId().send(Procedure::license);
  Request("init")
      .text("a\"b\\\n\x01 &+%한")
      .num(8589934592)
      .list({})
      .echo(Value::List{1, "1"}, 2)
      .send(Procedure::user);
  Request("rdate").echo().send(Procedure::user);
  Request("photo").text(std::string(100'000, 'x')).echoData().send(Procedure::user);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 4; }));
  EXPECT_EQ(game.posts[0],
            R"(/license.php req={"data":[123],"db":2,"mode":"licensemy","rdata":"licensemy","sesskey":"key"})");
  EXPECT_EQ(game.posts[1],
            "/user.php req={\"data\":[\"a\\\"b\\\\\\n\\u0001 &+%한\",8589934592,null],"
            "\"mode\":\"init\",\"rdata\":\"init\",\"rdata2\":[[1,\"1\"],2]}");
  EXPECT_EQ(game.posts[2], R"(/user.php req={"db":2,"mode":"rdate","rdata":"rdate","rdata2":null,"sesskey":"key"})");
  EXPECT_GT(game.posts[3].size(), 200'000u);
}

TEST_F(Transport, OneRequestAtATimeAndRepliesInOrder) {
  std::atomic<int> out = 0;
  std::atomic<int> most = 0;
  game.answer = [&](const std::string& body) {
    most = std::max<int>(most, ++out);
    std::this_thread::sleep_for(1ms);
    --out;
    return sendBack(body);
  };
  constexpr int count = 80;
  for (int i = 0; i < count; ++i) ask(i);
  // Fifty replies are in the queue, and one more waits until there is room. The other requests aren't sent yet.
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 51; }));
  std::this_thread::sleep_for(50ms);
  EXPECT_EQ(game.count(), 51u);
  ASSERT_TRUE(waitForReplies(count));
  for (int i = 0; i < count; ++i) EXPECT_EQ(heard[i], i);
  EXPECT_EQ(most, 1);
}

TEST_F(Transport, AServerThatIsAwayIsTriedFourTimes) {
  buildSettings().gameServer = "http://127.0.0.1:1";
  const double start = gameClock::now();
  ask(1);
  ASSERT_TRUE(stage->waitFor([] { return !QJCurl::isConnected; }));
  EXPECT_GE(gameClock::now() - start, 18);
  QJSsl::pooling();
  EXPECT_FALSE(QJSsl::isNetworkFailed);
}

TEST_F(Transport, WhatIsAskedAgainHasItsOldKey) {
  std::vector<std::string> keys;
  const Server forgetful("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      keys.push_back(request.get_header_value("Idempotency-Key"));
      constexpr int promised = 10;
      const auto hangUp = [](size_t, size_t, httplib::DataSink&) { return false; };
      if (keys.size() == 1) response.set_content_provider(promised, "text/plain", hangUp);
      else if (keys.size() == 2) response.status = 500;
      else if (keys.size() == 3) response.status = 504;
      else response.set_content(sendBack(request.body), "text/plain");
    });
  });
  buildSettings().gameServer = forgetful.address();
  ask(1);
  ask(2);
  ASSERT_TRUE(waitForReplies(2));
  EXPECT_EQ(heard, (List{1, 2}));
  ASSERT_EQ(keys.size(), 5u);
  EXPECT_FALSE(keys[0].empty());
  for (const size_t again : {1, 2, 3}) EXPECT_EQ(keys[again], keys[0]);
  EXPECT_NE(keys[4], keys[0]);
}

/// Some simple web servers don't tell the length of a reply, but close the connection at its end.
TEST_F(Transport, AReplyMayEndWithItsConnection) {
  std::atomic<int> asked = 0;
  const Server curt("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      ++asked;
      response.set_content_provider("text/plain", [reply = sendBack(request.body)](size_t, httplib::DataSink& sink) {
        sink.write(reply.data(), reply.size());
        sink.done();
        return true;
      });
    });
  });
  buildSettings().gameServer = curt.address();
  ask(7);
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(heard, List{7});
  EXPECT_EQ(asked, 1);
}

TEST_F(Transport, AServerThatFailsRefuses) {
  const struct {
    int status;
    const char* body;
    size_t times;  // how often the request is sent
  } cases[] = {{500, "", 2}, {500, "<html>", 2}, {404, "", 1}, {503, "", 4}};
  for (const auto& [status, body, times] : cases) {
    SCOPED_TRACE(status);
    std::vector<std::string> keys;
    const Server broken("gameServer", [&](httplib::Server& http) {
      http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
        keys.push_back(request.get_header_value("Idempotency-Key"));
        response.status = status;
        response.set_content(body, "text/plain");
      });
    });
    buildSettings().gameServer = broken.address();
    QJCurl::isServerAnswering = true;
    counted.clear();
    Request("test.count").num(7).list(JsonList().add("slot")).echoData().send(Procedure::user);
    ASSERT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return !counted.empty();
    }));
    EXPECT_EQ(counted.front(), "refused slot");
    EXPECT_EQ(keys, std::vector(times, keys.front()));
    EXPECT_FALSE(QJSsl::isNetworkFailed)
        << "the network must not count as lost, because the next request may succeed";
  }
}

/// While the server fails, each request is sent only once. Otherwise the player would have to wait after each tap.
TEST_F(Transport, AServerThatHasFailedIsAskedOnceUntilItAnswers) {
  std::atomic<int> asked = 0, status = 0;
  const Server server("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request&, httplib::Response& response) {
      ++asked;
      response.status = status;
      response.set_content(packedReply("test.count", 0, List{1}), "");
    });
  });
  buildSettings().gameServer = server.address();
  for (const auto& [now, times] : {std::pair(503, 4), {503, 1}, {200, 1}, {503, 4}}) {
    status = now;
    asked = 0;
    counted.clear();
    Request("test.count").num(7).list(JsonList().add("slot")).echoData().send(Procedure::user);
    ASSERT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return !counted.empty();
    }));
    EXPECT_EQ(asked, times);
  }
}

/// The server may be restarting, so a short failure must not count as a lost connection.
TEST_F(Transport, AServerThatHasFailedAndIsAwayForAMomentEndsNothing) {
  QJCurl::isServerAnswering = false;
  buildSettings().gameServer = "http://127.0.0.1:1";
  ask(1);
  stage->run(5);
  EXPECT_TRUE(QJCurl::isConnected);
}

/// A phone often loses its network while the game is in the background. No request may be given up because of that.
TEST_F(Transport, NothingIsGivenUpWhileThePlayerIsElsewhere) {
  std::atomic<int> status = 503;
  const Server server("gameServer", [&](httplib::Server& http) {
    http.Post("/user.php", [&](const httplib::Request& request, httplib::Response& response) {
      response.status = status;
      response.set_content(sendBack(request.body), "");
    });
  });
  buildSettings().gameServer = server.address();
  ask(1);
  buildSettings().gameServer = "http://127.0.0.1:1";
  ask(2);
  const auto lookElsewhere = [&] {
    gameClock::pause();
    stage->run(60);
    QJSsl::pooling();
  };
  lookElsewhere();
  EXPECT_EQ(heard, List{});
  status = 200;
  gameClock::resume();
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(heard, List{1});
  lookElsewhere();
  gameClock::resume();
  stage->run(5);
  EXPECT_TRUE(QJCurl::isConnected) << "the connection must not count as lost, because it may come back in a moment";
}

/// When a request was sent twice, the first one may have been carried out. Besides, not every server tells which
/// request it refuses.
TEST_F(Transport, ARefusalOfWhatWasAskedTwiceIsInDoubt) {
  for (const bool hasFailed : {false, true}) {
    std::atomic<bool> isFailing = hasFailed;
    const Server curt("gameServer", [&](httplib::Server& http) {
      http.Post("/user.php", [&](const httplib::Request&, httplib::Response& response) {
        if (isFailing.exchange(false)) response.status = 500;
        else response.set_content(packed(std::map<std::string, int>{{"retCode", 20}}), "text/plain");
      });
    });
    buildSettings().gameServer = curt.address();
    Request("test.refuse").echo("chair").send(Procedure::user);
    const size_t before = refused.size();
    ASSERT_TRUE(stage->waitFor([&] {
      QJSsl::pooling();
      return refused.size() > before;
    }));
  }
  EXPECT_EQ(refused, (std::vector<std::string>{"20 chair", "-1 in doubt chair"}));
}

TEST_F(Transport, OnlyAClearAnswerIsAYesOrANo) {
  const struct {
    int code;
    List data;
    bool isRepeated;
    const char *paid, *asked;
  } cases[] = {{0, {1, 2}, false, "yes", "yes"},         {0, {1, 2}, true, "yes", "yes"},
               {7, {1, 2}, false, "no", "no"},           {7, {1, 2}, true, "nobody knows", "no"},
               {0, {1}, false, "nobody knows", "yes"},   {0, {-1, 2}, false, "nobody knows", "no"},
               {-1, {1, 2}, false, "nobody knows", "no"}};
  for (const auto& [code, data, isRepeated, paid, asked] : cases) {
    SCOPED_TRACE(testing::Message() << code << ' ' << data.size() << ' ' << isRepeated);
    for (const auto& [mode, expected] : {std::pair("test.pay", paid), {"test.ask", asked}}) {
      looks = 0;
      QJSsl::insertMsgQueue({{}, packedReply(mode, code, data), isRepeated}, {});
      QJSsl::pooling();
      EXPECT_EQ(word, expected) << mode;
      EXPECT_EQ(looks, word == "nobody knows" ? 1 : 0);
    }
  }
}

/// The server may have carried out the save. If it were sent again, it would count twice.
TEST_F(Transport, ASaveWithoutAnAnswerIsTheLast) {
  for (const char* page : {"OK", "<br>Warning: "}) {
    game.answer = [=](const std::string&) { return page; };
    Request("saveactivity").send(Procedure::user);
    EXPECT_TRUE(stage->waitFor([] {
      QJSsl::pooling();
      return QJSsl::isNetworkFailed;
    })) << page;
    QJSsl::isNetworkFailed = false;
  }
}

TEST_F(Transport, FoldersAreMadeAsDeepAsTheyAreNamed) {
  const TemporaryFolder folder;
  EXPECT_TRUE(QJCurl::directoryCenter(folder.path, "a/b/c"));
  EXPECT_TRUE(std::filesystem::is_directory(folder.path / "a/b/c"));
  const std::string tooLong = "d/" + std::string(249, 'e') + "/" + std::string(259, 'f');
  ASSERT_EQ(tooLong.size(), 511u);
  EXPECT_FALSE(QJCurl::directoryCenter(folder.path, tooLong));
  EXPECT_FALSE(std::filesystem::exists(folder.path / "d"));
}

TEST_F(Transport, AnUnreadableReplyIsTheLast) {
  handle("\x05");
  handle(packed(List{1, 2}));
  handle(packedReply("test.hear", 0, List{1}));
  EXPECT_EQ(heard, List{1});
  ask(2);
  ASSERT_TRUE(stage->waitFor([] {
    QJSsl::pooling();
    return QJSsl::isNetworkFailed;
  }));
  handle(packedReply("test.hear", 0, List{3}));
  EXPECT_EQ(heard, List{1});
}

TEST_F(Transport, RepliesFindTheirHandlers) {
  handle(packedReply("test.unknown", 0, List{1}));
  handle(packedReply("test.stumble", 0, List{2}));
  handle(packedReply("test.hear", 3, List{3}));
  handle(packedReply("test.hear", 5, List{4}));
  handle(packedReply("test.hear", "0", List{5}));
  handle(packed(std::map<std::string, std::string>{{"rdata", "test.hear"}}));
  EXPECT_EQ(heard, (List{4, 5}));

  std::set<std::string> modes;
  for (const auto& row : Replies::all()) EXPECT_TRUE(modes.insert(row.mode).second) << row.mode << " twice";
}

TEST_F(Transport, WhoSignsInHearsNothingOfWhatWasAskedBefore) {
  game.answer = sendBack;
  ask(1);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 1; }));
  ZupGameData::sharedData()->clearSession();
  ask(2);
  ASSERT_TRUE(waitForReplies(1));
  EXPECT_EQ(heard, List{2});
}

TEST_F(Transport, WhoAskedHearsOfAReplyThatCannotBeUsed) {
  for (const std::string& reply :
       {packedReply("", 0, List{1}),                                  // doesn't tell to which request it belongs
        std::string("<html>"), packedReply("test.hear", 0, List{1}),  // belongs to another request
        packedReply("test.count", 0, std::vector<int64_t>{int64_t{1} << 40})}) {
    game.answer = [&](const std::string&) { return reply; };
    Request("test.count").num(7).list(JsonList().add("slot").add(3)).echoData().send(Procedure::user);
    const size_t before = counted.size();
    ASSERT_TRUE(stage->waitFor([&] {
      QJSsl::pooling();
      return counted.size() > before;
    }));
  }
  EXPECT_EQ(counted, (std::vector<std::string>{"1", "refused slot", "refused slot", "refused slot"}))
      << "the refusals must contain the data that the request wants back";
  EXPECT_TRUE(heard.empty());
}

TEST_F(Transport, APictureThatCannotBeReadIsReportedOnce) {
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
  textures::onUnreadable(DebugManager::SendLog_GetDataFileFail);
  for (const char* file : {"a&b 한.png", "a&b 한.png", "last.png"}) EXPECT_FALSE(textures::load(file));
  ASSERT_TRUE(stage->waitFor([&] {
    const std::lock_guard lock(mutex);
    return !reports.empty() && reports.back().find("last.png") != std::string::npos;
  }));
  ASSERT_EQ(reports.size(), 2u);
  EXPECT_EQ(reports[0], "Prismelle_real_file_error:a&b 한.png (cdn_http://pictures/patch_new)");
}

TEST_F(Transport, EndsAtOnceWhileTheServerIsSilent) {
  // Static, because the server may end a little later than the test.
  static std::binary_semaphore isOver{0};
  static std::atomic<bool> wasWaitedFor = false;
  game.answer = [](const std::string&) {
    wasWaitedFor = !isOver.try_acquire_for(10s);
    return std::string();
  };
  ask(1);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 1; }));
  stage.reset();
  EXPECT_FALSE(wasWaitedFor);
  isOver.release();
}

TEST_F(Transport, EndsAtOnceWhileRepliesAreUnread) {
  game.answer = sendBack;
  for (int i = 0; i < 60; ++i) ask(i);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() == 51; }));
  stage.reset();
}

TEST_F(Transport, ThePlatformServerKnowsTheProfile) {
  // The nickname was cut within its last character.
  game.answer = [](const std::string&) {
    return R"({"r":0,"m":"cprofile","a":["next","\ud55c\" } \ud83d\ude00 \ud83d","http:\/\/photo","",""]})";
  };
  ZMP::zupCurl::requestToSeverAsync(R"({"mode":"cprofile","data":[")" + std::string(300, '+') + "\"]}", 0);
  ASSERT_TRUE(stage->waitFor([] { return zupSaveData::sharedZupSaveData()->getNextKey() == "next"; }));
  EXPECT_EQ(ZMPManagerAndroid::getInstance()->m_picPath, "http://photo");
  EXPECT_TRUE(game.posts[0].starts_with("/qjlive.php req=%7B%22mode%22"));
  EXPECT_GT(game.posts[0].size(), 900u);
}

TEST_F(Transport, AProfileIsNotTakenForTheNextPlayers) {
  game.answer = [](const std::string&) {
    return R"({"r":0,"m":"cprofile","a":["next","단비","http://danbi","",""]})";
  };
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->signIn("4001", false);
  platform->setDRXState(ZMPManager::drxRunning);
  zupSaveData::sharedZupSaveData()->saveMainKey("key");
  platform->reqUserProfile(4001);
  platform->signIn("4002", false);
  ASSERT_TRUE(stage->waitFor([] { return zupSaveData::sharedZupSaveData()->getNextKey() == "next"; }));
  EXPECT_EQ(platform->m_picPath, "");
  EXPECT_EQ(Account::current().nickname, "");
}

TEST_F(Transport, TheProfileAskedForIsThePlayersOwn) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->setMemberNo(4001);
  platform->reqUserProfile(2002);  // not signed in
  platform->setDRXState(ZMPManager::drxRunning);
  platform->reqUserProfile(2002);  // on a device without a key
  zupSaveData::sharedZupSaveData()->saveMainKey("key");
  platform->reqUserProfile(2002);
  ASSERT_TRUE(stage->waitFor([&] { return game.count() > 0; }));
  EXPECT_EQ(game.count(), 1u);
  EXPECT_TRUE(game.posts[0].ends_with("%22N002%22%2C%224001%22%5D%7D")) << game.posts[0];
}

}  // namespace
