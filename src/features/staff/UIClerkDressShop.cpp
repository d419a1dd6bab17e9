#include "src/features/staff/UIClerkDressShop.h"

#include "src/ui/Screen.h"

namespace {

const Screen dressShop({.state = inFront::clerkDress, .coversShop = true, .holdsMenu = true});

}  // namespace

void onStartClerkDressShop(int /*clerk*/) { notBuilt("onStartClerkDressShop"); }
