#pragma once

#include <functional>
#include <string>

#include "src/ui/messages/XmlMessage.h"

class PopupXmlTwoButton;

/// One question of a script. What it is about is in the closures, as values and ids.
struct XmlQuestion {
  struct Answer {
    std::string caption;
    /// What it does once the question is gone.
    std::function<void()> act = nullptr;
  };

  int kind;
  const char* script = "UI_Resources/popup_non.xml";
  MessageText title = {};
  MessageText message = {};
  /// What else it shows.
  std::function<void(PopupXmlTwoButton& popup)> show = nullptr;
  Answer ok = {};
  Answer cancel = {"취소"};
  /// The popup state and tag of the question itself.
  int state = inFront::question;
};

using XmlQuestions = Kinds<XmlQuestion>;

/// Where the texts of a question stand that has the usual window.
namespace plainQuestion {

inline constexpr TextPlace title{.at = {138, 167}, .color = {255, 255, 255}};
inline constexpr TextPlace middle{.at = {138, 100}};
/// With a price or another line
inline constexpr TextPlace upper{.at = {138, 118}};
inline constexpr TextPlace lower{.at = {138, 97}};
inline constexpr Point price{118, 88};

}  // namespace plainQuestion
