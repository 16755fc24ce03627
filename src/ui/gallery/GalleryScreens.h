#pragma once
#include "runtime/object/Component.h"

class RawImage;

// The part of the gallery that opens screens with something made up in them.
class GalleryScreens : public Component {
public:
    void OpenNews();
    void OpenNewsOfOne();
    void Broadcast();
    void Sleep();
    void PlayVideo();
    void OpenLog();
    void OpenOptions();

private:
    Ref<RawImage> picture;

    FIELDS(Component, picture)
    METHODS(OpenNews, OpenNewsOfOne, Broadcast, Sleep, PlayVideo, OpenLog, OpenOptions)
};
