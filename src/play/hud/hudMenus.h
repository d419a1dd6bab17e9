#pragma once

class HudButtons;
class HudMenu;

/// Creates the HUD's menus, and defines what each of their buttons opens. The buttons are added to `buttons`, which
/// checks once a frame whether one was tapped.
namespace hudMenus {

/// The main menu at the bottom of the screen.
HudMenu* makeMainMenu(HudButtons& buttons);
/// The small menu above the main menu's decoration button: move or buy furniture.
HudMenu* makeDecorationMenu(HudButtons& buttons);
/// The small menu above the main menu's licence button: beauty care or body care.
HudMenu* makeLicenceMenu(HudButtons& buttons);

/// Opens the shop where the player buys cash. During a monthly sale, opens the screen of the sale instead.
void openCashShop();

}  // namespace hudMenus
