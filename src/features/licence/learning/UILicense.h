#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/data/tables/Licences.h"
#include "src/ui/UISortedScreen.h"

class cUICmdTarget;
class UICustomAlterScroll;
class UILicenseDP;
class UITabControl;

/// The licences to learn and to raise: those of beauty care, or those of body care. What has to be paid is asked of
/// the server, and its answer is celebrated here, with all that the licence has set off.
class UILicense : public UISortedScreen {
 public:
  static constexpr int sceneTag = inFront::licences;

  /// `category` is one of LicenseInven's.
  static UILicense* create(int category) { return new UILicense(category); }

  /// From the one that suits the player best on.
  void setDPList();
  /// Brings that licence, or the one it grows from, into view and marks it. While its kind is locked, its tab says
  /// from which level on there is more.
  void setDPStartedByItem(const LicenseData& licence);

  // The server has granted it
  void recvMsg_Learn(const LicenseData& licence);
  void recvMsg_Levelup(const LicenseData& licence);
  /// What has grown from the one that was raised.
  void recvMsg_LevelupNewLicense(const LicenseData& licence);
  void recvMsg_BuyMtrl();
  void failMsg_BuyMtrl() { awaitMaterials_.clear(); }

  // The player has read what he has won; what it has set off comes next
  static void onPopupAcquireLicense(const LicenseData& licence);
  static void onPopupCompleteLicenseSet(const LicenseData& licence);

  void BackToGamePlay() override;
  void onReturned() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void sorted() override { setDPList(); }
  bool isSortHeld() const override;

 private:
  explicit UILicense(int category);

  void addTab(const std::string& id);
  void addLock(const std::string& id);
  bool isLocked(int tab) const;
  LicenseManager::List showList();
  /// The same list with what has changed, where the player has left it.
  void resetDPList();
  void setLockPage();
  void removeLineSprite();

  void onMenuItem();
  void onSelectDPBox(cUICmdTarget* box);
  void raise(const LicenseData& licence);
  void onPopupBuyMtrl(const LicenseData& licence);

  const bool isBodyCare_;
  int tab_ = 0;
  Ptr<UITabControl> tabs_;
  std::vector<Ptr<Label>> tabNames_;
  Ptr<UICustomAlterScroll> list_;
  Ptr<Sprite> curtain_;  // in place of a list that is still locked
  Ptr<Sprite> line_;     // around the licence that the player was led to
  Ptr<Label> empty_;
  std::vector<const LicenseData*> awaitMaterials_;  // are raised once they are bought
};
