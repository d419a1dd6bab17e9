#include "src/features/commerce/CPannelAddAngel.h"

#include "src/ui/Screen.h"

namespace {

const Screen wings({.state = inFront::wings, .holdsMenu = true});

}  // namespace
