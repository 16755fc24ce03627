#pragma once
#include "facts/quickmatch/QuickMatchMode.h"
#include "ui/scenes/ModeSubScene.h"

class QuickMatchSceneX;

ENUM(QuickMatchSubSceneType, None, vsCom, vsUser, vsFriend, MatchResult, MatchStart, Max)

// One of the scenes within the quick match. No way leads back to any of them.
class QuickMatchSubSceneX : public ModeSubScene<QuickMatchSceneX, QuickMatchSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    static Type SetUpOf(QuickMatch::Mode mode) { return mode < QuickMatch::Mode::Max ? Type(+mode + 1) : Type::None; }
};
