#include "src/features/licence/magazine/PopupMagazineDP.h"

#include <algorithm>

#include "engine/Label.h"
#include "src/app/paths.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

PopupMagazineDP::PopupMagazineDP(const LicenseData& reward) {
  load("UI_Resources/legend_reward_popup_hair_question.xml");
  setScale(1);  // the whole pop-up is already scaled
  const LicenseSetData* set = LicenseSetManager::getInstance()->getItemByID(reward.SetNum);
  if (!set) return;
  constexpr Color titleColor{63, 90, 130};
  addText(set->SetName, 10, titleColor, {size().width / 2, size().height - 14});
  const auto legends = LicenseInven::getInstance()->licencesOf(*set);
  for (size_t i = 0; i < std::min(legends.size(), backgrounds_.size()); ++i)
    showLegend(*backgrounds_[i], *legends[i], legends[i] == &reward);
}

void PopupMagazineDP::createControl(const SpriteResource& element) {
  if (Sprite* background = createSprite(element.id)) backgrounds_.push_back(background);
}

void PopupMagazineDP::showLegend(Node& background, const LicenseData& licence, bool isReward) {
  constexpr char picturePrefix[] = "UI_Resources/Image_UI_Legend/legend_popup_question_popup_list_";
  constexpr Color grey{122, 112, 104}, amber{168, 92, 30};
  const Point middle{background.size().width / 2, background.size().height / 2};
  const LicenseSetData* rewardingSet = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.groupOrNumber());
  const bool isSecret = rewardingSet && !LicenseSetInven::getInstance()->get(rewardingSet->SetNum);

  if (isReward) uiutil::addPicture(background, "select-hd", picturePrefix, middle);
  if (isSecret) uiutil::addPicture(background, "question-hd", picturePrefix, middle);
  else background.addChild(icons::licence(licence, middle, 0.58f));
  const std::string text = isSecret ? rewardingSet->SetName + " 세트 완료 보상" : licence.Name;
  auto* label =
      new Label(text, fontFile, 8, {background.size().width + 2, 0}, fonts::Align::centre, isReward ? amber : grey);
  label->setAnchor({0.5f, 1});
  label->setPosition({middle.x, -1});
  background.addChild(label);
}
