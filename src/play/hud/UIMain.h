#pragma once

#include <map>
#include <string>

#include "src/play/hud/HudButtons.h"
#include "src/play/hud/HudParts.h"

/// What the layout script of the HUD puts into its parts, and a few widgets that it doesn't know: the top bar and the
/// buttons of the main screen.
class UIMain : public Ref {
 public:
  UIMain(const HudParts& parts, HudButtons& buttons);
  ~UIMain() override;

  /// Null when the script has no such element, or no picture for it.
  Sprite* find(const std::string& id) const;
  // They tell more when the player taps on their bars, for two seconds.
  Sprite& experiencePopOver() const { return *experience_; }
  Sprite& popularityPopOver() const { return *popularity_; }

  /// The button of the mystery boxes shows the one that is offered now.
  void DownloadMysteryBoxIcon();

 private:
  struct Element;
  static const Element elements[];

  void addElement(const Element& element, const HudParts& parts, HudButtons& buttons);
  void addFirstPurchase(Node& part, HudButtons& buttons);
  void addSpecialButton(Node& part, HudButtons& buttons);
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
  Ptr<Sprite> experience_;
  Ptr<Sprite> popularity_;
};
