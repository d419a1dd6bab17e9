#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/data/tables/Licences.h"
#include "src/ui/UISortedScreen.h"

class cUICmdTarget;
class UICustomAlterScroll;
class UITabControl;

/// The licence screen, where the player learns licences and levels them up. It lists either the beauty licences or
/// those for body care. When the player has got a licence or a new level, pop-ups tell about it, and then about what
/// it has brought, such as a complete set.
class UILicense : public UISortedScreen {
 public:
  static constexpr int screenState = inFront::licences;

  /// `category` is a LicenseInven::Category.
  static UILicense* create(int category) { return new UILicense(category); }

  /// Fills the list. If it is sorted by level, it opens at the licences for the player's level.
  void setDPList();
  /// Scrolls to a licence and puts a frame around it. If the licence isn't in the list yet because of its grade, this
  /// shows the licence that it is upgraded from. If the tab for its kind is locked, this opens the tab, which says
  /// what level the player needs.
  void setDPStartedByItem(const LicenseData& licence);

  // Called after a reply of the server
  void recvMsg_Learn(const LicenseData& licence);
  void recvMsg_Levelup(const LicenseData& licence);
  /// Called instead of recvMsg_Levelup() when the highest level of a licence has brought the player a licence of a
  /// higher grade, which is `licence`.
  void recvMsg_LevelupNewLicense(const LicenseData& licence);
  /// The missing materials for a level-up were bought.
  void recvMsg_BuyMtrl();
  /// The missing materials couldn't be bought, so the licence isn't levelled up.
  void failMsg_BuyMtrl() { licencesToLevelUp_.clear(); }

  /// Called when the player has closed the pop-up about a new licence. Shows what the licence has brought: a new set
  /// in the beauty magazine, a complete set or a better part-time job.
  static void onPopupAcquireLicense(const LicenseData& licence);
  /// Called when the player has closed the pop-up about a level-up. If the licence's set is complete, offers the
  /// reward for it.
  static void onPopupCompleteLicenseSet(const LicenseData& licence);

  bool hasContent() const override;
  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void rebuildList() override { setDPList(); }
  bool isSortLocked() const override;

 private:
  explicit UILicense(int category);

  void addTab(const std::string& id);
  void addLock(const std::string& id);
  bool isTabLocked(int tab) const;
  LicenseManager::List fillList();
  /// Updates the list after a change, without scrolling it.
  void resetDPList();
  void setLockPage();
  /// Removes the frame around the selected licence.
  void removeLineSprite();

  /// Shows the licences of the tab that the player has tapped.
  void onMenuItem();
  /// Learns the licence of the card that the player has tapped, or levels it up.
  void onSelectDPBox(cUICmdTarget* card);
  void levelUp(const LicenseData& licence);
  /// Buys the materials that are missing for the licence's next level.
  void onPopupBuyMtrl(const LicenseData& licence);

  const bool isBodyCare_;
  int tabIndex_ = 0;
  Ptr<UITabControl> tabs_;
  std::vector<Ptr<Label>> tabNames_;
  Ptr<UICustomAlterScroll> list_;
  Ptr<Sprite> lockPage_;        // shown instead of the list while its licences are locked
  Ptr<Sprite> selectionFrame_;  // the frame from setDPStartedByItem()
  Ptr<Label> emptyHint_;
  std::vector<const LicenseData*> licencesToLevelUp_;  // licences to level up as soon as their materials are bought
};
