#pragma once

#include <cstdint>

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Offers to send a friend a message.
class PopupPirkoMsg : public Layer {
 public:
  static constexpr int sceneTag = inFront::messengerText;

  struct Message {
    int kind = 1;
    int subKind = 0;
    int friendKind = 0;
    bool flag = false;
    int64_t memberNo = 0;
    int value = 0;
  };

  static void open(const Message& /*message*/) { notBuilt("PopupPirkoMsg::open"); }
};
