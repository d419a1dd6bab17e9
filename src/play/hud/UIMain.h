#pragma once

#include <map>
#include <string>

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/HudParts.h"

/// The widgets of the HUD: its top bar, and the buttons over the shop. Most of them come from the layout script
/// UI_Resources/main.xml.
class UIMain : public Ref {
 public:
  UIMain(const HudParts& parts, HudButtons& buttons);
  ~UIMain() override;

  /// Returns the widget with this id in the layout script. Null if the script has no such element.
  Sprite* findElement(const std::string& id) const;
  // Small windows with more about the experience and the popularity. A tap on the HUD's bar for the experience or
  // popularity shows them for two seconds.
  Sprite& experiencePopOver() const { return *experiencePopOver_; }
  Sprite& popularityPopOver() const { return *popularityPopOver_; }

  /// Puts the picture of the current mystery box on the button of the mystery boxes. If necessary, downloads the
  /// picture first.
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

  std::map<std::string, Ptr<Sprite>> sprites_;  // by their ids in the layout script
  Ptr<Sprite> experiencePopOver_;
  Ptr<Sprite> popularityPopOver_;
};
