#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

// A popup that only tells: each of its buttons closes it, and so does the back key.
class ResultBoxUI : public UIBase {
public:
    static constexpr int depth = 920;

    void OnBackKey() override;

protected:
    virtual bool isBackKeyHeard() const { return false; }

    Action<> onClose;

private:
    void Dismiss();
    void OnClickClose();
    void OnClickOk();

    FIELDS(UIBase)
    METHODS(OnClickClose, OnClickOk)
};
