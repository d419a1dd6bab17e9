#pragma once

#include <map>
#include <string>

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/HudParts.h"

/// The widgets of the HUD's top bar and main screen. Most of them come from a layout script.
class UIMain : public Ref {
 public:
  UIMain(const HudParts& parts, HudButtons& buttons);
  ~UIMain() override;

  /// Null when the script has no such element, or no picture for it.
  Sprite* findElement(const std::string& id) const;
  // These show more about the experience and the popularity, for two seconds after a tap on their bars.
  Sprite& experiencePopOver() const { return *experiencePopOver_; }
  Sprite& popularityPopOver() const { return *popularityPopOver_; }

  /// Shows the mystery box that is offered now on its button. If necessary, downloads its picture first.
  void DownloadMysteryBoxIcon();

 private:
  struct Element;
  static const Element elements[];

  void addElement(const Element& element, const HudParts& parts, HudButtons& buttons);
  void addFirstPurchaseButton(Node& part, HudButtons& buttons);
  void addSpecialClerksButton(Node& part, HudButtons& buttons);
  void finishDownloadMysteryBoxIcon();

  void onBtnNotice();
  void onBtnWebEvent();
  void onBtnMenu();
  void onBtnFriend();
  void onBtnFriendNews();
  void onBtnGuestBook();
  void onBtnMysteryBox();
  void onBtnFirstBuy();
  void onBtnEmployee();
  void onBtnExperience();
  void onBtnGold();
  void onBtnCash();
  void onBtnPopularity();

  std::map<std::string, Ptr<Sprite>> sprites_;
  Ptr<Sprite> experiencePopOver_;
  Ptr<Sprite> popularityPopOver_;
};
