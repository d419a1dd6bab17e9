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
  constexpr Color blue{63, 90, 130};
  addText(set->SetName, 10, blue, {size().width / 2, size().height - 14});
  const auto legends = LicenseInven::getInstance()->licencesOf(*set);
  for (size_t i = 0; i < std::min(legends.size(), grounds_.size()); ++i)
    showLegend(*grounds_[i], *legends[i], legends[i] == &reward);
}

void PopupMagazineDP::createControl(const SpriteResource& element) {
  if (Sprite* ground = createSprite(element.id)) grounds_.push_back(ground);
}

void PopupMagazineDP::showLegend(Node& ground, const LicenseData& licence, bool isReward) {
  constexpr char folder[] = "UI_Resources/Image_UI_Legend/legend_popup_question_popup_list_";
  constexpr Color grey{122, 112, 104}, amber{168, 92, 30};
  const Point middle{ground.size().width / 2, ground.size().height / 2};
  const LicenseSetData* source = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.key());
  const bool isSecret = source && !LicenseSetInven::getInstance()->get(source->SetNum);

  if (isReward) uiutil::addPicture(ground, "select-hd", folder, middle);
  if (isSecret) uiutil::addPicture(ground, "question-hd", folder, middle);
  else ground.addChild(icons::licence(licence, middle, 0.58f));
  const std::string text = isSecret ? source->SetName + " 세트 완료 보상" : licence.Name;
  auto* label =
      new Label(text, fontFile, 8, {ground.size().width + 2, 0}, fonts::Align::centre, isReward ? amber : grey);
  label->setAnchor({0.5f, 1});
  label->setPosition({middle.x, -1});
  ground.addChild(label);
}
