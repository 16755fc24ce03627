#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;

// Asks for a list anew, and then rests for some seconds.
class MyClubAuctionRefreshButtonUI : public UIBase {
public:
    void Apply();  // it can be pressed
    bool isAction() const { return isResting; }

    Action<> onClickRefresh;

protected:
    void OnFrame() override;
    void OnShown() override { Apply(); }

private:
    void SetTime();
    void OnClickRefresh();

    Ref<Button> button_Refresh;
    ExpireTimer remainTimer;
    Countdown countdown;
    bool isResting = false;

    FIELDS(UIBase, button_Refresh)
    METHODS(OnClickRefresh)
};
