#pragma once
#include <string_view>

// The managers that the game needs once its data is in place. Their order stands in AppData.cpp, by name; each area
// adds its own in its own files, and a program without an area goes without its manager:
//
//     static const bool added = AppData::Add<MissionManager>("MissionManager");
namespace AppData {
struct Manager {
    void (*initialize)() = nullptr;
    void (*destroy)() = nullptr;
    void (*update)() = nullptr;  // once a frame
};

bool Add(std::string_view name, Manager manager);

// For a singleton, or a class with static operations, that has Initialize and, if it needs them, Destroy and OnUpdate.
template <class M>
bool Add(std::string_view name) {
    Manager manager;
    if constexpr (requires { M::Inst().Initialize(); }) manager.initialize = [] { M::Inst().Initialize(); };
    if constexpr (requires { M::Inst().Destroy(); }) manager.destroy = [] { M::Inst().Destroy(); };
    return Add(name, manager);
}

bool isValid();
// True at its end. A mistake in a table throws an Error, and nothing is left half built.
bool Initialize();
void Destroy();
void Update();     // each frame
void FixedStep();  // each step of game time
}  // namespace AppData
