#pragma once
#include "runtime/object/Component.h"

// The scene that shows what screens are made of. The game around it is the real one.
class Gallery : public Component {
protected:
    void OnCreated() override;

    FIELDS(Component)
};
