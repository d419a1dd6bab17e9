#pragma once

#include <algorithm>
#include <cstdint>
#include <iterator>

namespace dolls {

/// How a friend looks, both in the photo and in the shop: the numbers of the face, the hair and the clothes. Friends
/// without a top wear ordinary clothes.
struct FriendLook {
  int64_t member;
  int face, hair, hat = 0;
  int top = 0, bottom = 0, shoes = 0;
};

inline constexpr FriendLook friendLooks[] = {
    {101, 25, 287, 0, 627, 632, 287},
    // Women
    {2001, 1, 288},
    {2003, 19, 171},
    {2004, 16, 215},
    {2005, 24, 289, 28},
    {2007, 20, 175},
    {2008, 53, 246},
    {2010, 15, 89},
    {2011, 59, 87},
    {2013, 56, 71},
    {2014, 1, 204},
    {2016, 14, 191},
    {2017, 52, 161},
    {2018, 62, 283},
    {2020, 55, 66},
    {2021, 21, 103},
    {2022, 15, 129},
    {2024, 20, 220},
    {2025, 58, 216},
    {2027, 17, 284},
    {2028, 60, 92},
    {2029, 61, 72},
    {2031, 54, 91},
    {2033, 25, 290},
    // Men
    {2002, 29, 9},
    {2006, 30, 51},
    {2009, 37, 188},
    {2012, 34, 4},
    {2015, 42, 118},
    {2019, 27, 112},
    {2023, 39, 119},
    {2026, 46, 110},
    {2030, 47, 242},
    {2032, 40, 79},
    {2034, 49, 121},
};

constexpr const FriendLook* friendLook(int64_t member) {
  const auto* look = std::ranges::find(friendLooks, member, &FriendLook::member);
  return look == std::end(friendLooks) ? nullptr : look;
}

}  // namespace dolls
