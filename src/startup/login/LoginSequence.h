#pragma once
#include "foundation/base/TStateManager.h"
#include "runtime/base/Enum.h"

class LoginScene;
class LoginSceneUI;

// The way from the first frame of the login to the lobby's door.
ENUM(LoginSequence, none = -1, SEQ_LOAD_JSON = 0, SEQ_SDK, SEQ_SDK_AGREEMENT, SEQ_SDK_LOGIN, SEQ_CHECK_WHITELIST,
     SEQ_ANALYSIS_PATCH, SEQ_ESSENTIAL_PATCH, SEQ_TUTORIAL_COMPLETE, SEQ_PATCH, SEQ_OPTIONAL_PATCH, SEQ_DAMAGED_PATCH,
     SEQ_CACHING, SEQ_PATCH_COMPLETE, SEQ_GAMEINTRO, SEQ_CONNECT_SERVER, SEQ_LOGIN, SEQ_START, SEQ_FILECHECK, ERROR)

// A step on that way. It begins in Enter, and what it waits for leads on: an answer, a download, a tap.
class LoginSceneSequenceState : public IState {
public:
    explicit LoginSceneSequenceState(LoginScene& scene) : scene(scene) {}

protected:
    LoginSceneUI& sceneUI() const;
    void ChangeState(LoginSequence next, bool forced = false) const;

    LoginScene& scene;  // owns this state
};
