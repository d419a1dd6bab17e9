#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/Callback.h"
#include "engine/Scene.h"

/// A message on the title screen, with one or two buttons.
class TitleMessage : public Layer {
 public:
  struct Button {
    const char* caption;
    Color color;
    Callback<> onPressed;
  };

  /// The buttons are shown from left to right.
  TitleMessage(const std::string& text, const std::vector<Button>& buttons);

  void onEnter() override;
  bool touchBegan(const Touch& touch) override;

 private:
  std::vector<std::pair<Ptr<Node>, Callback<>>> buttons_;  // each with its `onPressed`
};
