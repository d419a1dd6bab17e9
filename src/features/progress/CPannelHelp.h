#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class HelpLayer;
class cUICmdTarget;

/// The help screen: a list of topics, and the page of the chosen topic.
class CPannelHelp : public UIBase {
 public:
  static constexpr int screenState = inFront::help;

  static CPannelHelp* create() { return new CPannelHelp; }

  void BackToGamePlay() override { returnToShop(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelHelp();

  void showTappedTopic(cUICmdTarget* row);
  /// `topic` is an index in `helpTopics`.
  void showTopic(int topic);
  void onBtnX();
  void onBtnQA_Desk();

  std::vector<Ptr<HelpLayer>> topicRows_;
  Ptr<Node> page_;
};
