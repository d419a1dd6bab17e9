#pragma once

/// What the player has, pays with and is rewarded with, here and on the server. The first four have these numbers
/// between them, and in the tables.
enum class Money { nothing = 0, gold = 1, cash = 2, hearts = 3, beautyMaterials, goldKeys };
