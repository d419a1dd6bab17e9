#include "src/ui/messages/help.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

const GallerySection helpPages("help", [](Gallery& gallery) {
  gallery.prepareShop(12);
  const auto savePage = [&](int screen, const std::string& name) {
    Screen::open(help::aboutScreen, {screen});
    gallery.savePicture(name);
    gallery.closeScreens();
  };
  for (const int screen : {inFront::licences, inFront::beautyMagazine, inFront::staff, inFront::furnitureShop,
                           inFront::styleBook, inFront::partTimeJobs, inFront::friendShop})
    savePage(screen, std::to_string(screen));
  PlayState::current().isVisitingFriend = true;
  savePage(inFront::partTimeJobs, "13-at-friends");
});

}  // namespace
