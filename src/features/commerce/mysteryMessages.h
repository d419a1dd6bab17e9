#pragma once

struct BoxPrize;

/// What the mystery boxes say.
namespace mysteryMessages {

// By its number, with other words when the key is missing: PopupXmlOneButton::notice(mysteryMessages::boxStaysShut,
// ...)
enum Kind { boxStaysShut = 41 };

/// The three shops for boxes, by what is in them.
enum Shop { licences = 0, furniture = 1, costumes = 2 };
void showPrize(Shop shop, const BoxPrize& prize);

}  // namespace mysteryMessages
