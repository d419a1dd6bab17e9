#pragma once

#include "src/features/social/PopupPirkoMsg.h"
#include "src/ui/UIBase.h"

struct XmlQuestion;

/// A question laid out by a script: OK and cancel. What each number asks and does is a row of the table in
/// PopupXmlTwoButtonKinds.cpp.
class PopupXmlTwoButton : public UIBase {
 public:
  /// What the question is about; each kind reads its own part of it.
  struct Subject {
    int value = 0;  // a day, a member, a shelf, a clerk's job
    int clerk = 0;
    int slot = 0;  // the box of the screen that asked
    std::string text = {};
    int won = 0;  // prices
    int cash = 0;
    int price = 0;
    int priceType = 0;
    int id = 0;  // of what is bought
    std::string name = {};
    std::string image = {};
    PopupPirkoMsg::Message message = {};
  };

  /// Shows it over the play scene. Null when there is no such kind.
  static PopupXmlTwoButton* open(int kind, const Subject& subject);
  static PopupXmlTwoButton* open(int kind) { return open(kind, Subject{}); }

  // For the table
  const Subject& subject() const { return subject_; }
  using UIBase::addPicture;
  using UIBase::addText;
  void addPrice(int price, const std::string& icon, Point at);
  void showDailyBonus();
  void showGuide();

 protected:
  PopupXmlTwoButton(const XmlQuestion& question, const Subject& subject) : question_(question), subject_(subject) {}

  void createControl(const SpriteResource& element) override;
  /// Once the script is laid out.
  virtual void showTexts();
  virtual void onBuyYes();
  virtual void onClose();
  /// Takes it away; the screen beneath is in front again.
  void close();

 private:
  void init();

  const XmlQuestion& question_;
  const Subject subject_;
};
