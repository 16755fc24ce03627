#pragma once
#include "runtime/object/Component.h"

// Leads to a place of the game, by its number: for templates that say what is missing, and where it is.
class GoButton : public Component {
private:
    void Go();

    int to = 0;  // see AppMove

    FIELDS(Component, to)
    METHODS(Go)
};
