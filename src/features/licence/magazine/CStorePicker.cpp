#include "src/features/licence/magazine/CStorePicker.h"

#include "engine/Label.h"
#include "src/app/paths.h"
#include "src/data/tables/Licences.h"

CStorePicker::CStorePicker(const LicenseSetData& set) {
  load("UI_Resources/picker_box.xml");
  setScale(1);  // the whole magazine is already scaled
  const Point middle{size().width / 2, size().height / 2};
  constexpr float margin = 9;
  auto* title =
      new Label(set.SetName, fontFile, 10, {size().width - 2 * margin, 0}, fonts::Align::centre, textColors::brown);
  title->setPosition(middle);
  addChild(title);
  if (set.Legendary) addPicture("mark_legendary-hd", "UI_Resources/Image_UI_Legend/", {11, size().height - 8});
  newMark_ = addPicture("new-hd", "UI_Resources/", {size().width - 16, size().height - 8});
  SetNewIcon(false);
}

void CStorePicker::SetNewIcon(bool isNew) { newMark_->setVisible(isNew); }
