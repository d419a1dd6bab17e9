#pragma once

#include <utility>
#include <vector>

#include "src/ui/UIBase.h"
#include "src/ui/messages/XmlMessage.h"

class Typewriter;

/// A message laid out by a script, with one button. A message that needs nothing to be told is a row that its feature
/// defines, and is opened by its number; for any other the feature has a function that fills it in:
///
///   PopupXmlOneButton::open(hiringMessages::busyForJob);
///   PopupXmlOneButton::notice(socialMessages::aboutFriend, "친구가", "추가되었습니다.");
///   socialMessages::showInvitationCount(3);
///
/// Of the script's named elements it makes the window, its title and OK; the others are for what the message shows.
class PopupXmlOneButton : public UIBase {
 public:
  /// Shows it over the play scene.
  static PopupXmlOneButton* open(const XmlMessage& message);
  /// One after the other, and then what comes after the last.
  static void openInTurn(std::vector<XmlMessage> messages, const std::function<void()>& then = nullptr);
  /// Null when there is no such kind.
  static PopupXmlOneButton* open(int kind);
  /// For the kinds whose text is the caller's.
  static PopupXmlOneButton* notice(int kind, const std::string& title, const std::string& message);

  void setLabelMainText(const std::string& title, const std::string& message);
  /// Takes it away, as OK does, with nothing coming of it.
  void close();

  // For what the message shows
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::createSprite;
  using UIBase::getPositionControl;
  using UIBase::overScript;
  /// Makes a button of that element.
  void addPart(const std::string& button, const std::function<void()>& pressed);
  void showGlow();
  /// Lines from there downwards, in the script's pixels.
  void addLines(const std::string& text, float step, Point pixels, Color color, int fontSize);
  /// OK shows the rest first, and waits until it is read.
  void type(const std::string& text);
  void setOkVisible(bool visible);
  void setOnOk(const std::function<void()>& onOk) { message_.onOk = onOk; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupXmlOneButton(const XmlMessage& message);

  void onBtnOk();
  void onPart(ZupSpriteTouch* button);

  XmlMessage message_;
  Ptr<Label> titleLabel_;
  Ptr<Label> messageLabel_;
  Ptr<cUIButtonAction> ok_;
  Ptr<Typewriter> typewriter_;
  std::vector<std::pair<Ptr<ZupSpriteTouch>, std::function<void()>>> parts_;
};
