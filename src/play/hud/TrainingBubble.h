#pragma once

#include <string>

#include "engine/Node.h"

class cUIButtonAction;
struct TrainingRequest;

/// A bubble in the shop with a friend's request for a part-time job. The player accepts or refuses it there.
class TrainingBubble : public Node {
 public:
  static constexpr int screenState = 437;  // the tag by which callIfOpen() finds this node

  void onEnter() override;

  /// Shows one of the new requests, if there are any. Does nothing while one is already shown.
  void showTrainingPopup();
  void HideTrainingPopup();

 private:
  void showRequest(const TrainingRequest& request);
  void poll();
  void onBtnTrainingAccept();
  void onBtnTrainingReject();
  /// Closes the bubble and returns its request; null if the request doesn't exist any more.
  TrainingRequest* closeAndGetRequest();

  std::string requestId_;  // the id of the request in the bubble
  double tapsAcceptedFrom_ = 0;
  Ptr<cUIButtonAction> acceptButton_;
  Ptr<cUIButtonAction> rejectButton_;
};
