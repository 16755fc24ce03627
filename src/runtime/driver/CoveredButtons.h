#pragma once
#include "runtime/object/Ref.h"

class SceneObject;
class Selectable;

// A text or picture that lies over a part of the button and takes the touches that were meant for it, if there is one.
// What stands on a window before the button doesn't count. Only those below `within` are looked at, where it is named.
Ref<SceneObject> WhatCovers(const Selectable& button, const SceneObject* within = nullptr);
