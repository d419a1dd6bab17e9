#pragma once

#include <string>

#include "engine/Node.h"

class cUIButtonAction;
struct TrainingRequest;

/// A bubble in the shop that shows a friend's request for a part-time job. The player accepts or refuses it there.
class TrainingBubble : public Node {
 public:
  static constexpr int screenState = 437;  // the tag by which callIfOpen() finds this node

  void onEnter() override;

  /// Shows one of the new requests, if there are any. If something covers the shop, waits until it is closed. Does
  /// nothing while a request is already shown.
  void showTrainingPopup();
  void HideTrainingPopup();

 private:
  void showRequest(const TrainingRequest& request);
  void poll();
  void onBtnTrainingAccept();
  void onBtnTrainingReject();
  /// Closes the bubble. Returns the request that it has shown, or null if the request doesn't exist any more.
  TrainingRequest* closeAndGetRequest();

  std::string requestId_;
  double tapsAcceptedFrom_ = 0;  // a time of gameClock::now(); earlier taps were meant for the shop
  Ptr<cUIButtonAction> acceptButton_;
  Ptr<cUIButtonAction> rejectButton_;
};
