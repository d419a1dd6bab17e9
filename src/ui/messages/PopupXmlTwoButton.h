#pragma once

#include "src/data/Price.h"
#include "src/ui/UIBase.h"
#include "src/ui/messages/XmlQuestion.h"

/// A question with OK and cancel, whose layout comes from a script. Features have functions that ask their questions,
/// such as guestBookMessages::askToDeleteEntry(). A question can also be defined as a row (XmlQuestion.h) and opened
/// by its number.
class PopupXmlTwoButton : public UIBase {
 public:
  static PopupXmlTwoButton* open(const XmlQuestion& question);
  /// Shows the question with this number. Returns null if there is none.
  static PopupXmlTwoButton* open(int kind);

  // Functions that XmlQuestion::addContent can call
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::createSprite;
  using UIBase::zAboveScript;
  /// Adds the icon of the currency, and the amount to the right of it.
  void addPrice(const Price& price, Point iconPosition);

 protected:
  explicit PopupXmlTwoButton(const XmlQuestion& question) : question_(question) {}

  void createAndShow();
  void createControl(const SpriteResource& element) override;
  /// Called when the elements of the script have been created. It adds the title and the message.
  virtual void showTexts();
  /// Called when the player has tapped OK, even if the question isn't about buying. Closes the question.
  virtual void onBuyYes();
  /// Called when the player has tapped cancel. Closes the question.
  virtual void onClose();
  void close();

 private:
  const XmlQuestion question_;
};
