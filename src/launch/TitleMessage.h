#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/Callback.h"
#include "engine/Scene.h"

/// What the title has to tell, with one button or two.
class TitleMessage : public Layer {
 public:
  struct Button {
    const char* caption;
    Color color;
    Callback<> pressed;
  };

  /// Two buttons stand from left to right.
  TitleMessage(const std::string& text, const std::vector<Button>& buttons);

  void onEnter() override;
  bool touchBegan(const Touch& touch) override;

 private:
  std::vector<std::pair<Ptr<Node>, Callback<>>> buttons_;
};
