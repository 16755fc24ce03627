#pragma once
#include "runtime/object/Component.h"

class InGameDevUI;
class StatePanel;

// Lays the panels that an exhibition doesn't come to over the gallery's match, with something made up in them.
class GalleryPanels : public Component {
public:
    void ShowNext();  // after the last one, none
    void ToggleDevTools();

private:
    Ref<StatePanel> panel;
    Ref<InGameDevUI> devUI;
    size_t next = 0;

    FIELDS(Component)
    METHODS(ShowNext, ToggleDevTools)
};
