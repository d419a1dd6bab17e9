#pragma once

#include <functional>
#include <string>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/messages/NumberedRows.h"
#include "src/ui/textColors.h"

class PopupXmlOneButton;

/// The position and the colour of a text.
struct TextPlace {
  /// The point from which `position` is measured: the lower left corner or the middle of the message, or the middle
  /// of the game's window.
  enum Origin { corner, middle, windowMiddle };

  Point position;
  Color color = textColors::brown;
  Origin origin = corner;
  Point anchor = {0.5f, 0.5f};
};

struct MessageText {
  TextPlace place;
  std::string text = {};
  int fontSize = 10;
};

/// A message whose layout comes from a script. The callbacks must not capture pointers to what the message is about,
/// because it may have been deleted when the player answers. Capture values and ids instead.
struct XmlMessage {
  int kind = 0;        // the message's number; only needed if it is opened by that number
  const char* script;  // the file with the layout
  MessageText title = {};
  MessageText message = {};
  /// Adds more pictures, texts and buttons to the message.
  std::function<void(PopupXmlOneButton& popup)> addContent = nullptr;
  const char* buttonCaption = "확인";
  /// Called after the player has tapped OK and the message has closed.
  std::function<void()> onOk = nullptr;
  /// The inFront::State while the message is in front. It is also the tag of the message.
  int state = inFront::message;
  int sound = ZupSoundManager::openedOrClosed;
};

using XmlMessages = NumberedRows<XmlMessage>;

/// A small window that many messages use, and the places of two lines of text in it.
namespace smallMessage {

inline constexpr char script[] = "UI_social/popup_S14.xml";
/// Like `script`, but with the picture of a heart.
inline constexpr char scriptWithHeart[] = "UI_social/social_popup2.xml";

/// For two lines in the middle of the window
inline constexpr TextPlace firstLine{.position = {138, 110}};
inline constexpr TextPlace secondLine{.position = {138, 90}};
/// For two lines that are a little higher, because there is something below them
inline constexpr TextPlace raisedFirstLine{.position = {138, 119}};
inline constexpr TextPlace raisedSecondLine{.position = {138, 104}};
/// For two larger lines in the middle of any window
inline constexpr TextPlace largeFirstLine{.position = {0, 13}, .origin = TextPlace::middle};
inline constexpr TextPlace largeSecondLine{.position = {0, -10}, .origin = TextPlace::middle};

}  // namespace smallMessage
