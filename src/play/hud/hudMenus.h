#pragma once

class HudButtons;
class HudMenu;

/// What the menus of the HUD hold, and where each button leads.
namespace hudMenus {

HudMenu* makeSubMenu(HudButtons& buttons);
// What two of its buttons open over themselves
HudMenu* makeDecorationMenu(HudButtons& buttons);
HudMenu* makeLicenceMenu(HudButtons& buttons);

/// The month's sale comes first, when there is one.
void openCashShop();

}  // namespace hudMenus
