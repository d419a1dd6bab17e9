#include "content/sound/Effects.h"

namespace {

constexpr float spoken = 0.35f;

}  // namespace

const std::vector<Effect>& effects() {
  static const std::vector<Effect> all{
      // Touches and screens
      {4, "coin B5 E6=4 | bell . E6=2 G#6=2 B6", 0.4f},  // bought or won
      {5, "wood G3=2 C4"},                               // furniture set down or turned
      {6, "pop E5 | marimba . C6", 0.4f},                // a person is touched
      {7, "pop C5 G5"},                                  // a text is sent
      {25, "brush C8=3 | wood .=3 E5", 0.4f},            // a page turned
      {28, "marimba E5 A5", 0.5f},                       // an item is chosen
      {34, "pop C5 | marimba . G5 C6", 0.3f},            // a screen opens or closes
      {35, "brush A7=3 | wood .=2 C4", 0.45f},           // a book closed
      {36, "marimba A5 | pop A4", 0.35f},                // a button
      // Rewards
      {8, "rise C5=4 | musicbox . . E6 G6", 0.35f},               // gold or cash flies to its counter
      {9, "musicbox G6 C7 E7", 0.3f},                             // experience or popularity; a thing flies away
      {29, "drop C5 E5 | musicbox .=2 C6 E6", 0.4f},              // a thing falls to the floor
      {30, "musicbox E6 G6 C7=2 | pop .=3 C5"},                   // material or a present is put away
      {31, "coin E6 . G6 C7 | coin .=2 E7", 0.4f},                // coins fall
      {33, "coin C6 G6", 0.3f},                                   // a reward has reached its counter
      {185, "coin G6 C7 E7 G7 | musicbox C6 E6 G6 C7=2", 0.45f},  // the reward for finished work
      {188, "musicbox C6+E6 E6+G6 G6+C7=3", 0.4f},                // hearts or beauty products; work finished for cash
      // Congratulations
      {3, "horn G4 C5 E5+G5=4 | musicbox .=3 E6 G6 C7 E7 G7 C8=2 | bell .=6 C7+E7=3", 0.65f},    // a better licence
      {44, "horn G4 G4 G4 C5+E5=3 Bb4+D5 C5+E5+G5=8 | musicbox .=7 C5 E5 G5 C6 E6 G6 C7 E7=2"},  // a new level
      {182, "bell G5=2 E5=2 C6=4 | marimba C5=4 E5"},  // an order is on its way
      {183, "pop G4 | musicbox . G6 B6 D7", 0.4f},     // a card falls into place
      {184, "horn C5 C5 E5+G5=4 | musicbox .=2 C6 E6 G6 C7 E7 G7 | marimba .=2 C5 E5 G5 C6", 0.42f},  // a reward
      {194, "musicbox C6 E6 G6 C7 G6 C7 E7=3 | horn C5+E5=2 E5+G5=2 G5+C6=4", 0.45f},  // a great success; a new quest
      {186, "musicbox E6=2 D6=2 E6=3", 0.5f},                                          // a fair result
      {24, "slide A#4=4 F4=7 | horn .=4 F3=6"},                                        // a bad result
      // The more licences of a set the shop works with, the longer the sound
      {40, "marimba C5 E5 G5=2", 0.45f},
      {189, "marimba C5 E5 G5 C6=2"},
      {190, "marimba C5 E5 G5 C6 E6=2"},
      {191, "marimba C5 E5 G5 C6 E6 G6=2 | bell .=5 C6"},
      {192, "marimba C5 E5 G5 C6 E6 G6 C7=2 | bell .=5 E6 C7"},
      {193, "marimba C5 E5 G5 C6 E6 G6 C7 E7=2 | bell .=5 G6 C7 E7 | horn .=5 C5+E5+G5=5"},
      // The shop
      {1, "bell E6=4 C6=4", 0.35f},                                                 // the door
      {10, "marimba C5=2 A5=2 | pop .=4 A5", 0.5f},                                 // a customer wants something
      {11, "bell G6 . G6 | drop .=3 E5", 0.45f},                                    // a clerk fetches it
      {12, "pop G4 . D5=2", 0.3f},                                                  // a customer calls a clerk
      {15, "marimba E5 A5", 0.3f},                                                  // the clerk answers
      {42, "wood C5 | marimba . G5 C6", 0.3f},                                      // the clerk is ready
      {16, "musicbox C6 E6=2", 0.3f},                                               // a customer says thanks
      {39, "musicbox G6 E6 C7=2", 0.5f},                                            // a customer is glad
      {13, "horn C5=2 . F#4=4", 0.5f},                                              // an accident during a service
      {14, "brush C7=3 C7=3 C7=3 C7=3 | drop . . E5=3 G5=3 E5=3 A5", 0.45f},        // nobody has helped in time
      {19, "blade A7=2 A7=3 C8=2 A7=4 A7=2 C8=2 A7", 0.32f},                        // scissors
      {20, "air E7=16 | drop . . C5=3 E5=2 A4=3 G5=2 D5=3", 0.35f},                 // a perm steams
      {21, "air C7=18 | drop A5 D5=2 C6 G5=2 E5 A5=2 F5 C6 E5=2 G5 D6 A5", 0.32f},  // water runs
      {38, "air F6=22 | flute A3=22", 0.35f},                                       // a dryer
      {43, "brush G6=4 E6=4 G6=4 E6=4 | drop .=3 C5=8 D5", 0.4f},                   // dye put on
      {22, "brush A6=4 C7=4 | wood .=8 G3 E3"},                                     // a mop or a duster
      {23, "brush C7=3 | pop .=3 G5", 0.5f},                                        // a broom
      {187, "wind C6=9 | musicbox .=6 C6 E6 G6", 0.5f},                             // a curtain
      {195, "marimba C5=2 D5=2 E5=2 F5=2 G5=2 A5=2 B5=2 C6=2 | musicbox .=15 C7", 0.5f},  // a gauge fills
      {549, "bell G6 E6 G6 E6 G6 E6 .=5 G6 E6 G6 E6 G6 E6", 0.5f},  // a friend asks for a part-time job
      // Voices, each in three versions: somebody comes in, somebody leaves, a clerk meets a customer
      {149, "man C3=3 E3=4", spoken},
      {150, "man E3=2 D3=2 G3=4", spoken},
      {151, "man D3=5", spoken},
      {152, "woman C4=3 E4=4", spoken},
      {153, "woman E4=2 D4=2 A4=4", spoken},
      {154, "woman F4=5", spoken},
      {155, "man G3=3 D3=5", spoken},
      {156, "man E3=2 E3=2 C3=4", spoken},
      {157, "man F3=2 C3=5", spoken},
      {158, "woman A4=3 E4=5", spoken},
      {159, "woman G4=2 G4=2 D4=4", spoken},
      {160, "woman A4=2 D4=5", spoken},
      {161, "man C3=2 D3=2 E3=2 G3=4", spoken},
      {162, "man E3=3 G3=4", spoken},
      {163, "man D3=2 D3=2 F3=4", spoken},
      {164, "woman C4=2 D4=2 E4=2 A4=4", spoken},
      {165, "woman E4=3 A4=4", spoken},
      {166, "woman D4=2 D4=2 G4=4", spoken}};
  return all;
}
