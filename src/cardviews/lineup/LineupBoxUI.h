#pragma once
#include "cardviews/lineup/formation/FormationViewUI.h"
#include "cardviews/lineup/inven/InvenLineupUI.h"
#include "ui/Popup.h"
#include "ui/UIManager.h"

OTHER_POPUPS(LineupBoxUI)

class PopupFrameUI;
class TabFrameUI;

// One team in a popup: its lineup, its formation and its farm.
//
//     auto info = LineupBoxUI::setInfo();
//     info->Reset();
//     info->teamRoster = roster;
//     info->manageInfo->isViewMode = true;
//     LineupBoxUI::Open(info);
class LineupBoxUI : public UIManager {
public:
    NESTED_ENUM(Page, Management, Formation, SecondLineup, Max)
    struct SetInfo {
        void Reset();  // keeps which tabs are offered

        Shared<LineupUI::SetInfo> manageInfo = MakeShared<LineupUI::SetInfo>();
        Shared<FormationViewUI::SetInfo> formationInfo = MakeShared<FormationViewUI::SetInfo>();
        Shared<InvenLineupUI::SetInfo> storageInfo = MakeShared<InvenLineupUI::SetInfo>();
        int teamTID = 0;
        Shared<Roster> teamRoster;
        Page activePage = Page::Management;
        bool isUserTeam = false;
        bool isFormation = true, isSeconds = true;  // those tabs are offered
        Action<> onClose;
    };

    static Shared<SetInfo> setInfo() { return SetInfoOf(UI::LineupBoxUI); }  // the one it had last, or a new one
    static Ref<LineupBoxUI> Open(const Shared<SetInfo>& info);
    static void Close() { Close(UI::LineupBoxUI); }

    void Init() override;
    bool Shuts() override;
    Page page() const { return mCurrPage; }

protected:
    static Shared<SetInfo> SetInfoOf(const Popup& popup);
    static Ref<LineupBoxUI> Open(const Popup& popup, const Shared<SetInfo>& info);
    static void Close(const Popup& popup);
    void RefreshPage();

    Shared<SetInfo> mSetInfo;

private:
    void Apply(const Shared<SetInfo>& info);
    void ApplyPage(Page page);
    template <class PageUI, class Info>
    void ShowPage(const char* templateName, const Shared<Info>& pageInfo);
    void OnClickClose();

    Ref<PopupFrameUI> frameUI;
    Ref<TabFrameUI> tabFrameUI;
    Ref<SceneObject> go_Page;
    Page mCurrPage = Page::Max;

    FIELDS(UIManager, frameUI, tabFrameUI, go_Page)
    METHODS(OnClickClose)
};
