#pragma once
#include "runtime/object/Ref.h"

class SceneObject;

// A card in a match, and the player on the field who shows it.
struct PlayerHash {
    int nCardTID = 0;
    Ref<SceneObject> go;
};
