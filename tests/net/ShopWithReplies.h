#pragma once

#include <algorithm>
#include <sstream>
#include <string>

#include "host/robot/finger.h"
#include "src/ui/cUIButton.h"
#include "tests/game/EmptyShop.h"
#include "tests/net/sendReply.h"

/// A shop for tests that give replies to the game with sendReply(), and check which requests it sends then.
class ShopWithReplies : public EmptyShop {
 protected:
  ShopWithReplies() { player.setUserID("7"); }

  /// Returns the modes and values of the requests that the game has sent since the last call.
  std::string newRequests() {
    Request("end").send(ServerScript::user);
    std::string all;
    for (;;) {
      const std::string post = posts.next(stage);
      Json::Value request;
      std::istringstream(post.substr(std::min<size_t>(post.size(), 4))) >> request;
      const std::string mode = request["mode"].asString();
      if (mode.empty() || mode == "end") return all;
      all += (all.empty() ? "" : " ") + mode + toJsonLine(request["data"]);
    }
  }

  /// Presses a button of the screen or message in front. `index` is its place in drawing order.
  void press(int index) {
    play->setNetworkLock(false);  // as if the server had replied
    stage.run(0.5);
    const Node& front = *play->childByTag(PlayState::current().screenInFront);
    stage.press(*Stage::all<cUIButton>(front).at(static_cast<size_t>(index)));
    stage.run(0.1);
  }

  bool isShown(const std::string& text) const { return finger::findLabel(stage.scene(), text); }
};
