#pragma once

#include <functional>
#include <string>

#include "src/ui/messages/XmlMessage.h"

class PopupXmlTwoButton;

/// A question whose layout comes from a script. The callbacks must not capture pointers to what the question is
/// about, because it may have been deleted when the player answers. Capture values and ids instead.
struct XmlQuestion {
  struct Answer {
    std::string caption;
    /// Called after the question has closed.
    std::function<void()> onChosen = nullptr;
  };

  int kind = 0;  // the question's number; only needed if it is opened by that number
  const char* script = "UI_Resources/popup_non.xml";  // the file with the layout
  MessageText title = {};
  MessageText message = {};
  /// Adds more pictures and texts to the question.
  std::function<void(PopupXmlTwoButton& popup)> addContent = nullptr;
  Answer ok = {};
  Answer cancel = {"취소"};
  /// The inFront::State while the question is in front. It is also the tag of the question.
  int state = inFront::question;
};

using XmlQuestions = NumberedRows<XmlQuestion>;

/// The places of the texts in the usual window of a question.
namespace plainQuestion {

inline constexpr TextPlace title{.position = {138, 167}, .color = {255, 255, 255}};
inline constexpr TextPlace middleLine{.position = {138, 100}};
/// For the upper of two lines, or for a line with a price below it
inline constexpr TextPlace upperLine{.position = {138, 118}};
inline constexpr TextPlace lowerLine{.position = {138, 97}};
inline constexpr Point priceIconPosition{118, 88};

}  // namespace plainQuestion
