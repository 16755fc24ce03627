#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class PopupFrameRC;

// Stands on a popup's panel and draws the frame behind what is in it. The popup calls Init in its own Init.
class PopupFrameUI : public Component {
public:
    NESTED_ENUM(Type, Full, Middle, Small)

    void Init();  // makes the frame, once
    void SetTitle(std::string_view title);
    void SetTitle(int stringID);
    void SetCloseButton(bool value);

    Event<> onClickClose;

private:
    Type frameType = Type::Full;
    int titleID = 0;
    Ref<PopupFrameRC> frameRc;

    FIELDS(Component, frameType, titleID, onClickClose)
};
