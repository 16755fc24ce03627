#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "ui/UIBase.h"

class Text;

// A short message that goes by itself, or with a touch.
class MessageUI : public UIBase {
public:
    static void Active(std::string_view message, float activeTime = 2, Action<> onEvent = {}, bool isSkip = true);
    static void Break();  // it goes at once, and onEvent isn't called

    void OnBackKey() override {}

protected:
    void OnFrame() override;

private:
    void OnClickClose();
    void Inactive();

    Ref<Text> txtMessage;
    bool isSkip = true;
    Action<> onEvent;
    ExpireTimer hideTimer, skipTimer;

    FIELDS(UIBase, txtMessage)
    METHODS(OnClickClose)
};
