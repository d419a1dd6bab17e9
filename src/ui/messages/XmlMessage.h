#pragma once

#include <functional>
#include <string>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/Ink.h"
#include "src/ui/messages/Kinds.h"

class PopupXmlOneButton;

/// Where a text of a message stands, and how it looks there.
struct TextPlace {
  enum From { corner, middle, windowMiddle };

  Point at;
  Color color = ink::brown;
  From from = corner;
  Point anchor = {0.5f, 0.5f};
};

struct MessageText {
  TextPlace place;
  std::string text = {};
  int size = 10;
};

/// One message of a script. What it tells of is in the closures, as values and ids.
struct XmlMessage {
  int kind;
  const char* script;
  MessageText title = {};
  MessageText message = {};
  /// What else it shows.
  std::function<void(PopupXmlOneButton& popup)> show = nullptr;
  const char* button = "확인";
  /// What OK does once the message is gone.
  std::function<void()> onOk = nullptr;
  /// The popup state and tag of the message itself.
  int state = inFront::message;
  int sound = ZupSoundManager::popup;
};

using XmlMessages = Kinds<XmlMessage>;

/// What many messages share: a small window, and where two lines stand in it.
namespace smallMessage {

inline constexpr char script[] = "UI_social/popup_S14.xml";
/// The same window, with the heart that some prices and shortages need.
inline constexpr char withHeart[] = "UI_social/social_popup2.xml";

inline constexpr TextPlace first{.at = {138, 110}};
inline constexpr TextPlace second{.at = {138, 90}};
/// With something beneath them
inline constexpr TextPlace upper{.at = {138, 119}};
inline constexpr TextPlace lower{.at = {138, 104}};
/// Larger ones, about the middle of any window
inline constexpr TextPlace above{.at = {0, 13}, .from = TextPlace::middle};
inline constexpr TextPlace below{.at = {0, -10}, .from = TextPlace::middle};

}  // namespace smallMessage
