#pragma once
#include "facts/missions/play/PlayMissionTables.h"
#include "ui/UIBase.h"

class PlayMissionDetailListUI;
class PopupFrameUI;

// The goals of a mode's next match, or of the one that is just over.
class PlayMissionDetailBoxUI : public UIBase {
public:
    struct SetInfo {
        enum class UIStyle { Detail, Result } uIStyle = UIStyle::Result;
        Mission::Play::ContentsType playType{};
    };

    static void Open(const SetInfo& setInfo);
    void OnBackKey() override;

private:
    void ClosePopup() { Shuts(); }

    Ref<PopupFrameUI> popupFrameUI;
    std::vector<Ref<PlayMissionDetailListUI>> detailListUIs;

    FIELDS(UIBase, popupFrameUI, detailListUIs)
    METHODS(ClosePopup)
};
