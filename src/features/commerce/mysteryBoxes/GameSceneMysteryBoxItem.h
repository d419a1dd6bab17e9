#pragma once

#include <optional>
#include <vector>

#include "engine/Frames.h"
#include "src/data/PlayState.h"
#include "src/data/Price.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/ui/UIBase.h"

class MoneyDisplay;
class cUICustomScroll;
struct BoxListData;

/// The screen of a mystery box: it shows what may be in the box, and opens it. The server draws the prize while the
/// box shakes. The prize appears when the lid is up and the reply has come. If the server refuses, the box closes at
/// once.
class GameSceneMysteryBoxItem : public UIBase {
 public:
  static constexpr int screenState = inFront::mysteryBox;

  static GameSceneMysteryBoxItem* create(const BoxListData* box) { return new GameSceneMysteryBoxItem(*box); }
  void BackToGamePlay() override;

  // How the request to open the box has ended
  /// The player has got this prize.
  void setCallBackValues(const BoxPrize& prize);
  /// The player already owns everything that could be in the box.
  void onOpenErr();
  /// Closes the box and tells the player that it didn't open. Called if the server has refused for another reason, or
  /// if no reply has come after a while.
  void shutBoxWithMessage();
  /// Closes the box without a message. If it is unknown whether the server has opened it, resyncShop() shows a
  /// message.
  void shutBox();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit GameSceneMysteryBoxItem(const BoxListData& box);

  /// `secondLine` is a small text below the price, or empty.
  void addPayButton(const std::string& id, const Price& price, const char* icon, const std::string& secondLine);
  void setMysteryDPList();
  int shop() const;

  void onBtnX();
  void onBtnBack();
  void onBtnAniBox(ZupSpriteTouch* button);

  enum BoxState { shut, shaking, opened };
  void GenerateSpriteAnimation();
  void onBtnOpen();
  void giveUpIfReplyIsLost();
  void revealPrize();

  struct PayButton {
    Ptr<cUIButton> button;
    Price price;
  };

  const BoxListData& box_;
  std::vector<PayButton> payButtons_;
  std::vector<Frame> boxFrames_;  // from shut to open
  Ptr<MoneyDisplay> moneyDisplay_;
  Ptr<cUICustomScroll> prizeList_;
  Ptr<Sprite> boxPicture_;
  Ptr<Sprite> light_;
  BoxState boxState_ = shut;
  std::optional<BoxPrize> prize_;
};

void openMysteryBoxScreen(const BoxListData& box);
