#include "src/ui/messages/help.h"
#include "src/ui/Screen.h"
#include "tools/screens/Show.h"

namespace {

const Show helpPages("help", [](ShowRoom& room) {
  room.be(12);
  const auto keep = [&](int screen, const std::string& name) {
    Screen::open(help::aboutScreen, {screen});
    room.picture(name);
    room.clear();
  };
  for (const int screen : {inFront::licences, inFront::beautyMagazine, inFront::staff, inFront::furnitureShop,
                           inFront::styleBook, inFront::partTimeJobs, inFront::friendShop})
    keep(screen, std::to_string(screen));
  PlayState::current().isVisitingFriend = true;
  keep(inFront::partTimeJobs, "13-at-friends");
});

}  // namespace
