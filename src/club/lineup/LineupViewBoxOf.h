#pragma once
#include "club/lineup/LineupViewBoxUI.h"
#include "ui/MainUI.h"

// What the boxes about a club share: each stands in a slot of its own and shows its kind of Info.
template <class Self, class Info, const Popup& popup>
class LineupViewBoxOf : public LineupViewBoxUI {
public:
    using SetInfo = Info;

    // That of the box, or a new one: to be filled and opened.
    static Shared<SetInfo> GetSetInfo() {
        auto box = MainUI::GetUI<Self>(popup);
        return box && box->setInfo ? box->setInfo : MakeShared<SetInfo>();
    }
    static Ref<Self> Open(const Shared<SetInfo>& info) {
        if (!info) return {};
        auto box = MainUI::Open<Self>(popup);
        if (box) box->Show(info);
        return box;
    }
    static void Close() {
        if (auto box = MainUI::GetUI<Self>(popup)) box->ClosePopup();
    }

protected:
    virtual void Apply() = 0;

    Shared<SetInfo> setInfo;

private:
    void Show(const Shared<SetInfo>& info) {
        setInfo = info;
        onMoveLineup = info->onMoveLineup;
        onClose = info->onClose;
        Apply();
    }
};
