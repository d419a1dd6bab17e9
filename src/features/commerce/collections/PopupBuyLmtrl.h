#pragma once

#include "src/data/PlayState.h"
#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

/// Asks whether a reward of a collection is really wanted. An exchange is done once the server says so.
class PopupBuyLmtrl : public UIBase {
 public:
  static constexpr int sceneTag = inFront::question;

  enum Kind { exchange, purchase };
  static void open(const CollectData& collection, size_t slot, Kind kind);

  /// It is the player's now.
  void onBuyOk();
  void onSelectNo();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupBuyLmtrl(const CollectData& collection, size_t slot, Kind kind);

  void addReward();
  void addPrice();
  void onSelectYes();

  const CollectData& collection_;
  const size_t slot_;
  const Kind kind_;
  Ptr<Label> title_;
  Ptr<cUIButtonAction> yes_, no_;
  Ptr<Node> reward_, offer_;
};
