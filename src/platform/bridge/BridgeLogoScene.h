#pragma once
#include <string>

#include "runtime/object/Component.h"

// A scene for a platform that wants its own logo shown.
class BridgeLogoScene : public Component {
public:
    std::string nextScene;

    void goNextScene();

protected:
    void OnStarted() override;

private:
    FIELDS(Component, nextScene)
    METHODS(goNextScene)
};
