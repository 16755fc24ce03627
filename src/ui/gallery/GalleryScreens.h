#pragma once
#include "runtime/object/Component.h"

// The part of the gallery that opens screens with something made up in them.
class GalleryScreens : public Component {
public:
    void OpenNews();
    void OpenNewsOfOne();
    void Broadcast();

    FIELDS(Component)
    METHODS(OpenNews, OpenNewsOfOne, Broadcast)
};
