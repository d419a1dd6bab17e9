#pragma once

#include "src/data/Price.h"
#include "src/ui/UIBase.h"
#include "src/ui/messages/XmlQuestion.h"

/// A question laid out by a script: OK and cancel. A feature has a function for each that fills it in:
///
///   void askToDelete(const std::string& entry) {
///     PopupXmlTwoButton::open({.kind = 26, ..., .ok = {"예", [entry] { ... }}});
///   }
///
/// One that needs nothing to be told is a row, and is opened by its number.
class PopupXmlTwoButton : public UIBase {
 public:
  /// Shows it over the play scene.
  static PopupXmlTwoButton* open(const XmlQuestion& question);
  /// Null when there is no such kind.
  static PopupXmlTwoButton* open(int kind);

  // For what the question shows
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::createSprite;
  using UIBase::overScript;
  void addPrice(const Price& price, Point at);

 protected:
  explicit PopupXmlTwoButton(const XmlQuestion& question) : question_(question) {}

  /// Lays it out, and puts it over the play scene.
  void appear();
  void createControl(const SpriteResource& element) override;
  /// Once the script is laid out.
  virtual void showTexts();
  virtual void onBuyYes();
  virtual void onClose();
  /// Takes it away; the screen beneath is in front again.
  void close();

 private:
  const XmlQuestion question_;
};
