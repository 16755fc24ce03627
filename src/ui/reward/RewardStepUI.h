#pragma once
#include "ui/UIBase.h"

// One page of the reward box. It is shown with what it has to tell, and decides when a touch may go on.
class RewardStepUI : public UIBase {
public:
    struct Words {
        // An id, where there is one, holds over the text.
        std::string GetTitle() const;
        std::string GetDesc() const;

        int titleID = 0, descID = 0;
        std::string title, desc;
    };

    virtual bool isPlayEnd() const { return true; }
    void OnClickTouch();

    Action<> onClickTouch;

private:
    FIELDS(UIBase)
};
