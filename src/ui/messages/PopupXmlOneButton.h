#pragma once

#include <utility>
#include <vector>

#include "src/ui/UIBase.h"
#include "src/ui/messages/XmlMessage.h"

class Typewriter;

/// A message with one button, whose layout comes from a script. If a message always says the same, its feature
/// defines a row and opens the message by its number. Otherwise the feature has a function that fills in the message:
///
///   PopupXmlOneButton::open(hiringMessages::tooBusyForNewJob);
///   socialMessages::showPresentCash(3);
///
/// The window, its title picture and the OK button are created automatically. If the script has more elements with an
/// id, XmlMessage::addContent has to create them.
class PopupXmlOneButton : public UIBase {
 public:
  static PopupXmlOneButton* open(const XmlMessage& message);
  /// Shows the messages one after the other, and then calls `onLastClosed`. The messages' own `onOk` isn't called.
  static void openInTurn(std::vector<XmlMessage> messages, const std::function<void()>& onLastClosed);
  /// Shows the message with this number. Returns null if there is none.
  static PopupXmlOneButton* open(int kind);
  /// Shows the message with this number, but with these texts.
  static PopupXmlOneButton* openWithText(int kind, const std::string& title, const std::string& message);

  void setLabelMainText(const std::string& title, const std::string& message);
  /// Closes the message without calling `onOk`.
  void close();

  // Functions that XmlMessage::addContent can call
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::createSprite;
  using UIBase::getPositionControl;
  using UIBase::zAboveScript;
  void addScriptButton(const std::string& id, const std::function<void()>& onTapped);
  /// Shows animated rays behind the message. For good news.
  void showRays();
  /// Adds one label for each line of the text, from top to bottom. `linePosition` is the position of the first line.
  /// Positions and distances are in the pixels of the script.
  void addLines(const std::string& text, float lineDistance, Point linePosition, Color color, int fontSize);
  /// Shows the text letter by letter. If the player taps OK before the text is complete, the rest appears at once,
  /// and the message stays open.
  void typeText(const std::string& text);
  void setOkVisible(bool visible);
  /// Replaces XmlMessage::onOk.
  void setOnOk(const std::function<void()>& onOk) { message_.onOk = onOk; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupXmlOneButton(const XmlMessage& message);

  void onBtnOk();
  void onScriptButton(ZupSpriteTouch* button);

  XmlMessage message_;
  Ptr<Label> titleLabel_;
  Ptr<Label> messageLabel_;
  Ptr<cUIButtonAction> okButton_;
  Ptr<Typewriter> typewriter_;
  std::vector<std::pair<Ptr<ZupSpriteTouch>, std::function<void()>>> scriptButtons_;
};
