#pragma once

#include <string>

#include "engine/Node.h"

class cUIButtonAction;
struct TrainingRequest;

/// A friend asks for a part-time job: the player accepts or refuses right from the shop.
class TrainingBubble : public Node {
 public:
  static constexpr int sceneTag = 437;

  void onEnter() override;

  /// One of the new requests, if there is any. While one is shown it stays.
  void showTrainingPopup();
  void HideTrainingPopup();

 private:
  void show(const TrainingRequest& request);
  void poll();
  void onBtnTrainingAccept();
  void onBtnTrainingReject();
  /// The request as it is now; null when it has gone meanwhile.
  TrainingRequest* takeAnswered();

  std::string shown_;  // the request's id
  double isReadAt_ = 0;
  Ptr<cUIButtonAction> accept_;
  Ptr<cUIButtonAction> reject_;
};
