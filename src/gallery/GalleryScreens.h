#pragma once
#include "runtime/object/Component.h"

class RawImage;

// The part of the gallery that opens screens with something made up in them.
class GalleryScreens : public Component {
public:
    void OpenNews();
    void OpenNewsOfOne();
    void Broadcast();
    void ShowTopBar();
    void RaiseAlarm();  // each time another kind
    void Sleep();
    void PlayVideo();
    void OpenLog();
    void OpenOptions();
    void OpenMatchSelect();

private:
    Ref<RawImage> picture;
    int alarms = 0;

    FIELDS(Component, picture)
    METHODS(OpenNews, OpenNewsOfOne, Broadcast, ShowTopBar, RaiseAlarm, Sleep, PlayVideo, OpenLog, OpenOptions,
            OpenMatchSelect)
};
