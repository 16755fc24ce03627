#pragma once
#include "facts/lobby/BusinessEvent.h"
#include "ui/UIBase.h"

class Image;

// Says how many times as much gold a match brings.
class HotTimeTagRC : public UIBase {
public:
    void Refresh(BusinessEvent::Type type);

private:
    Ref<Image> sprite_Rate;

    FIELDS(UIBase, sprite_Rate)
};
