#pragma once

/// The currencies, and other things that the player collects, pays with or gets as a reward. The server and the
/// tables use the same numbers for the first four.
enum class Money { nothing = 0, gold = 1, cash = 2, hearts = 3, beautyProducts, goldKeys };
