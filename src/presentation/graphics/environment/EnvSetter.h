#pragma once
#include "runtime/object/Component.h"

namespace Graphics {

// Follows the light of the scene: what a key stands for goes onto its target, at once or in a fade.
class EnvSetter : public Component {
public:
    bool changeImmediately = false;  // never fades

    virtual void Setting(int key) {}
    // Between the key's time and the next one.
    virtual void Setting(int key, float lerp, float changeTime) {}
    virtual void Changing(float deltaTime) {}

protected:
    // "Light setting failed! name(Sun), key(01000002)", and what else there is to tell.
    void Warn(int key, std::string_view more = {}) const;

    FIELDS(Component, changeImmediately)
};

}  // namespace Graphics
