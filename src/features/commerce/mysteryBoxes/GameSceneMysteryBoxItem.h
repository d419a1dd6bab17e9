#pragma once

#include <optional>
#include <vector>

#include "engine/Frames.h"
#include "src/data/PlayState.h"
#include "src/data/Price.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/ui/UIBase.h"

class Purse;
class cUICustomScroll;
struct BoxListData;

/// A mystery box: what may be in it, and its opening. The server draws the prize while the box shakes. The player
/// sees it once the lid is up and the answer is there, whichever comes first; a refusal shuts the box at once.
class GameSceneMysteryBoxItem : public UIBase {
 public:
  static constexpr int sceneTag = inFront::mysteryBox;

  static GameSceneMysteryBoxItem* create(const BoxListData* box) { return new GameSceneMysteryBoxItem(*box); }
  void BackToGamePlay() override;

  // What the server says to an opening
  void setCallBackValues(const BoxPrize& prize);
  /// The player owns all that could be in it.
  void onOpenErr();
  /// No, for any other reason, or nothing at all.
  void stopOpening();
  /// Neither: he is told elsewhere.
  void shutBox();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit GameSceneMysteryBoxItem(const BoxListData& box);

  void addOpener(const std::string& id, const Price& price, const char* icon, const std::string& promise);
  void setMysteryDPList();
  int shop() const;

  void onBtnX();
  void onBtnBack();
  void onBtnAniBox(ZupSpriteTouch* button);

  enum Lid { shut, shaking, up };
  void GenerateSpriteAnimation();
  void onBtnOpen();
  void loseHope();
  void reveal();

  struct Opener {
    Ptr<cUIButton> button;
    Price price;
  };

  const BoxListData& box_;
  std::vector<Opener> openers_;
  std::vector<Frame> frames_;  // from shut to open
  Ptr<Purse> purse_;
  Ptr<cUICustomScroll> prizes_;
  Ptr<Sprite> picture_;
  Ptr<Sprite> light_;
  Lid lid_ = shut;
  std::optional<BoxPrize> prize_;
};

void onStartMysteryBox(const BoxListData& box);
