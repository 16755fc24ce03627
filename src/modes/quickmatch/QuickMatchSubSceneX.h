#pragma once
#include "foundation/base/TStateManager.h"
#include "modes/quickmatch/QuickMatchMode.h"

class QuickMatchSceneX;

// One of the scenes within the quick match. No way leads back to any of them.
class QuickMatchSubSceneX : public IState {
public:
    NESTED_ENUM(Type, None, vsCom, vsUser, vsFriend, MatchResult, MatchStart, Max)

    static Type SetUpOf(QuickMatch::Mode mode) { return mode < QuickMatch::Mode::Max ? Type(+mode + 1) : Type::None; }

    explicit QuickMatchSubSceneX(QuickMatchSceneX& scene) : scene(scene) {}
    virtual bool Back() { return false; }  // the back key: true when the player stays
    virtual void Refresh() {}              // the service has told something

protected:
    QuickMatchSceneX& scene;
};
