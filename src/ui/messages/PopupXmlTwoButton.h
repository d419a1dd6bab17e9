#pragma once

#include "src/data/Price.h"
#include "src/ui/UIBase.h"
#include "src/ui/messages/XmlQuestion.h"

/// A question with OK and cancel, whose layout comes from a script. For each question, the feature has a function
/// that fills it in:
///
///   void askToDelete(const std::string& entry) {
///     PopupXmlTwoButton::open({.kind = 26, ..., .ok = {"예", [entry] { ... }}});
///   }
///
/// A question that always says the same is defined as a row, and opened by its number.
class PopupXmlTwoButton : public UIBase {
 public:
  /// Shows the question in front of the play scene.
  static PopupXmlTwoButton* open(const XmlQuestion& question);
  /// Shows the question with this number. Returns null if there is none.
  static PopupXmlTwoButton* open(int kind);

  // For XmlQuestion::show
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::createSprite;
  using UIBase::overScript;
  void addPrice(const Price& price, Point at);

 protected:
  explicit PopupXmlTwoButton(const XmlQuestion& question) : question_(question) {}

  /// Creates the content of the question, and shows it in front of the play scene.
  void appear();
  void createControl(const SpriteResource& element) override;
  /// Called when the elements of the script have been created. It adds the title and the message.
  virtual void showTexts();
  virtual void onBuyYes();
  virtual void onClose();
  /// Removes the question. What was behind it is in front again.
  void close();

 private:
  const XmlQuestion question_;
};
