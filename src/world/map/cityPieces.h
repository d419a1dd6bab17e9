#pragma once

#include "src/app/IntPoint.h"

/// The objects around the shop. The program that draws them (content/draw/street) includes this file, too: it draws
/// the whole street, and cuts a picture for each object out of it.
namespace city {

/// A house, tree or the like.
struct CityPiece {
  int type;  // the number in the picture's name
  IntPoint tile;
  bool isTurned = false;
};

/// The houses and trees that are drawn behind the shop.
inline constexpr CityPiece behindShop[] = {
    {2014, {0, 39}},  {2015, {0, 35}},  {2016, {0, 29}},  {2018, {2, 35}},  {2019, {2, 25}},  {2020, {2, 15}},
    {2021, {4, 31}},  {2022, {4, 21}},  {2023, {4, 11}},  {2024, {6, 27}},  {2025, {6, 17}},  {2026, {8, 24}},
    {2027, {8, 17}},  {2028, {10, 17}}, {2029, {19, 39}}, {2030, {19, 29}}, {2031, {19, 19}}, {2032, {18, 36}},
    {2033, {17, 35}}, {2034, {17, 25}}, {2035, {17, 15}}, {2036, {15, 31}}, {2037, {15, 21}}, {2038, {15, 11}},
    {2039, {14, 27}}, {2040, {13, 25}}, {2041, {13, 15}}, {2042, {12, 24}}, {2043, {12, 14}}, {2078, {19, 35}},
};

/// The gardens, the street lamps and everything else that is drawn in front of the shop.
inline constexpr CityPiece inFrontOfShop[] = {
    {2000, {10, 58}},      {2001, {4, 47}},       {2002, {5, 48}},  {2005, {12, 55}}, {2005, {15, 49}},
    {2005, {7, 55}, true}, {2005, {1, 43}, true}, {2044, {0, 67}},  {2045, {0, 63}},  {2046, {0, 59}},
    {2047, {0, 55}},       {2048, {2, 67}},       {2049, {2, 63}},  {2050, {2, 59}},  {2051, {2, 55}},
    {2052, {4, 67}},       {2053, {4, 63}},       {2054, {4, 59}},  {2055, {4, 55}},  {2056, {6, 67}},
    {2057, {6, 63}},       {2058, {6, 59}},       {2059, {18, 47}}, {2060, {20, 46}}, {2061, {18, 51}},
    {2062, {20, 50}},      {2063, {17, 55}},      {2064, {19, 55}}, {2065, {14, 59}}, {2066, {16, 59}},
    {2067, {18, 59}},      {2068, {20, 58}},      {2069, {13, 63}}, {2070, {15, 63}}, {2071, {17, 63}},
    {2072, {19, 63}},      {2073, {12, 67}},      {2074, {14, 67}}, {2075, {16, 67}}, {2076, {18, 67}},
    {2077, {20, 66}},      {2017, {0, 19}},
};

/// In front of a large shop there is a wide pavement, and no road. The gardens are further away from the shop than
/// those in `inFrontOfShop`.
inline constexpr CityPiece inFrontOfLargeShop[] = {
    {2045, {0, 67}},  {2046, {0, 63}},  {2047, {0, 59}},  {2049, {2, 67}},  {2050, {2, 63}},  {2051, {2, 59}},
    {2053, {4, 67}},  {2054, {4, 63}},  {2055, {4, 59}},  {2057, {6, 67}},  {2058, {6, 63}},  {2059, {18, 51}},
    {2060, {20, 50}}, {2061, {18, 55}}, {2062, {20, 54}}, {2063, {17, 59}}, {2064, {19, 59}}, {2065, {14, 63}},
    {2066, {16, 63}}, {2067, {18, 63}}, {2068, {20, 62}}, {2069, {13, 67}}, {2070, {15, 67}}, {2071, {17, 67}},
    {2072, {19, 67}}, {2000, {10, 66}}, {2017, {0, 19}},
};

// The types of the objects in the park. Two rows of flower beds lead from the fountain to the sides of the shop. The
// first and the last bed of a row have their own types
inline constexpr int bench = 2004, fountain = 2009;
inline constexpr int flowerBedAtFountain = 2006, flowerBed = 2007, flowerBedAtShop = 2008;

/// The park in front of the shop. When the shop grows, these objects are moved further away from it.
inline constexpr CityPiece park[] = {
    {fountain, {10, 46}},
    {bench, {12, 43}},
    {bench, {14, 39}},
    {bench, {7, 43}, true},
    {bench, {5, 39}, true},
    {flowerBedAtFountain, {10, 45}},
    {flowerBedAtFountain, {9, 45}, true},
    {flowerBed, {15, 36}},
    {flowerBed, {11, 44}},
    {flowerBed, {12, 42}},
    {flowerBed, {13, 40}},
    {flowerBed, {14, 38}},
    {flowerBed, {11, 43}},
    {flowerBed, {12, 41}},
    {flowerBed, {13, 39}},
    {flowerBed, {14, 37}},
    {flowerBed, {5, 36}, true},
    {flowerBed, {9, 44}, true},
    {flowerBed, {8, 42}, true},
    {flowerBed, {7, 40}, true},
    {flowerBed, {6, 38}, true},
    {flowerBed, {8, 43}, true},
    {flowerBed, {7, 41}, true},
    {flowerBed, {6, 39}, true},
    {flowerBed, {5, 37}, true},
    {flowerBedAtShop, {15, 35}},
    {flowerBedAtShop, {4, 35}, true},
};

/// A sign on the lawn next to the shop. It shows that the shop can be extended.
struct ExtensionSign {
  const char* picture;
  IntPoint tile;
};

inline constexpr ExtensionSign extensionSigns[] = {
    {"expand0", {7, 34}},    {"expand1", {7, 35}},    {"expand2", {8, 36}},    {"expand3", {8, 37}},
    {"expand4", {9, 38}},    {"expand_r0", {11, 38}}, {"expand_r1", {11, 37}}, {"expand_r2", {12, 36}},
    {"expand_r3", {12, 35}}, {"expand_r4", {13, 34}},
};

/// The type of the post in the corner where the shop's two walls meet.
inline constexpr int cornerPost = 2998;

}  // namespace city
