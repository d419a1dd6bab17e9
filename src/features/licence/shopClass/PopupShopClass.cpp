#include "src/features/licence/shopClass/PopupShopClass.h"

#include "src/data/tables/ShopClasses.h"
#include "src/features/licence/licenceMessages.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/shopClassPictures.h"

namespace {

/// `skill` is the name of the new service.
void showServiceRegistered(const ShopClassData& completedClass, const std::function<void()>& onClosed) {
  PopupXmlOneButton::open({.kind = licenceMessages::newService,
                           .script = "UI_Resources/shopclass_popup2.xml",
                           .title = {{.position = {140, 200}}, completedClass.skill + " 서비스 등록 완료!", 12},
                           .addContent =
                               [&](PopupXmlOneButton& popup) {
                                 popup.showRays();
                                 popup
                                     .addPicture(shopClassPictures::serviceOfNextClass(completedClass.step),
                                                 shopClassPictures::folder, {140, 122})
                                     ->setScale(1.4f);
                               },
                           .onOk = onClosed});
}

}  // namespace

void PopupShopClass::open(const ShopClassData& completedClass, const std::function<void()>& onClosed) {
  PopupXmlOneButton::open(
      {.kind = licenceMessages::newService,
       .script = "UI_Resources/shopclass_popup1.xml",
       .title = {{.position = {140, 200}}, completedClass.skill + " 서비스 오픈을 축하드려요!", 11},
       .message = {{.position = {140, 76}},
                   "미용 협회에 등록서를 제출하면\n" + completedClass.skill + " 서비스를 제공할 수 있어요."},
       .buttonCaption = "협회등록",
       .onOk = [&completedClass, onClosed] { showServiceRegistered(completedClass, onClosed); }});
}
