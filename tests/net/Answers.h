#pragma once

#include <gtest/gtest.h>

#include <sstream>
#include <string>

#include "engine/Label.h"
#include "sandbox/game/Wire.h"
#include "src/data/ZupGameData.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "tests/net/Posts.h"

/// A play scene that is given the game server's answers, with a server that notes what it asks for next.
class Answers : public testing::Test {
 protected:
  Answers() {
    player.setUserID("7");
    stage.scene().addChild(game, 3, GameScene::sceneTag);
    game->setGamePopupState(1, false, false, false);
  }

  /// `members` is JSON: what the reply carries besides its mode and code.
  void answer(const std::string& mode, const std::string& members, int code = 0) {
    Json::Value reply;
    std::istringstream(members) >> reply;
    reply["rdata"] = mode;
    reply["retCode"] = code;
    ZupCallBack::processWithRecivedData(Unpacked(packed(reply)).reply());
  }

  /// The modes and values of the requests since the last time.
  std::string asked() {
    Request("end").send(Procedure::user);
    std::string all;
    for (;;) {
      const std::string post = posts.next(stage);
      Json::Value request;
      std::istringstream(post.substr(std::min<size_t>(post.size(), 4))) >> request;
      const std::string mode = request["mode"].asString();
      if (mode.empty() || mode == "end") return all;
      Json::StreamWriterBuilder compact;
      compact["indentation"] = "";
      all += (all.empty() ? "" : " ") + mode + Json::writeString(compact, request["data"]);
    }
  }

  bool isShown(const std::string& text) const { return isShown(stage.scene(), text); }

  Posts posts;
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
  GameScene* game = new GameScene;

 private:
  static bool isShown(const Node& node, const std::string& text) {
    const auto* label = dynamic_cast<const Label*>(&node);
    if (label && label->text() == text) return true;
    for (const auto& child : node.children())
      if (isShown(*child, text)) return true;
    return false;
  }
};
