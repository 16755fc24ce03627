#pragma once
#include "runtime/object/Shared.h"

class GamePlayScene;

namespace Match {
class DataManager;
}

// Loads a match behind the loading page: the ballpark, its people, the light, and last the first state.
namespace GameLoadScene {
bool Enter(GamePlayScene& scene);  // false when the match has no ballpark
bool Execute();                    // once a frame; true when the page has gone
void Break();
}  // namespace GameLoadScene
