#pragma once
#include "runtime/object/Component.h"

class StatePanel;

// Lays the panels that an exhibition doesn't come to over the gallery's match, with something made up in them.
class GalleryPanels : public Component {
public:
    void ShowNext();  // after the last one, none

private:
    Ref<StatePanel> panel;
    size_t next = 0;

    FIELDS(Component)
    METHODS(ShowNext)
};
