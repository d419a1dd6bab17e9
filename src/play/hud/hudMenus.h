#pragma once

class HudButtons;
class HudMenu;

/// Creates the HUD's menus, with what each button opens.
namespace hudMenus {

/// The main menu at the bottom of the screen.
HudMenu* makeMainMenu(HudButtons& buttons);
// The small menus that open above two of its buttons
HudMenu* makeDecorationMenu(HudButtons& buttons);
HudMenu* makeLicenceMenu(HudButtons& buttons);

/// Opens the shop where the player gets cash. If there is a monthly sale, that opens instead.
void openCashShop();

}  // namespace hudMenus
