/*
 * Shows one team on three tabbed pages fed from a shared SetInfo. A caller takes the info from
 * setInfo, fills it and hands it to Open; Apply stores it and sets up the tabs. A tab's action
 * runs ApplyPage, which notes the page and calls RefreshPage, and ShowPage then copies the team
 * into the page's own info. mSetInfo has to be set before a page is drawn, because those steps
 * read it without a check.
 */
#include "cardviews/lineup/LineupBoxUI.h"

#include "cards/utility/TeamUtility.h"
#include "cardviews/lineup/manage/LineupManageUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/Lineup.h"
#include "ui/MainUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(LineupBoxUI)
POPUP(LineupBoxUI, 80, Popup::Page, 920, UIResc(1009))

void LineupBoxUI::SetInfo::Reset() {
    manageInfo->Reset();
    formationInfo->Reset();
    storageInfo->Reset();
    teamTID = 0;
    teamRoster = nullptr;
    activePage = Page::Management;
    isUserTeam = false;
    onClose = nullptr;
}

Shared<LineupBoxUI::SetInfo> LineupBoxUI::SetInfoOf(const Popup& popup) {
    auto box = MainUI::GetUI<LineupBoxUI>(popup);
    // A new info isn't kept here; the box holds it once Open has applied it.
    return box && box->mSetInfo ? box->mSetInfo : MakeShared<SetInfo>();
}

Ref<LineupBoxUI> LineupBoxUI::Open(const Shared<SetInfo>& info) { return Open(UI::LineupBoxUI, info); }

Ref<LineupBoxUI> LineupBoxUI::Open(const Popup& popup, const Shared<SetInfo>& info) {
    if (!info) return {};
    auto box = MainUI::Open<LineupBoxUI>(popup);
    if (box) box->Apply(info);
    return box;
}

void LineupBoxUI::Close(const Popup& popup) {
    if (MainUI::IsActiveUI(popup)) MainUI::GetUI<LineupBoxUI>(popup)->Shuts();
}

void LineupBoxUI::Init() {
    NewBases(+Page::Max);
    tabFrameUI->Init();
}

void LineupBoxUI::Apply(const Shared<SetInfo>& info) {
    mSetInfo = info;
    auto setTab = [&](Page page, int title, bool isOffered) {
        // page is captured by value, because the action outlives this call.
        auto show = Bind(this, [this, page] {
            ApplyPage(page);
            AppSound::PlayUISound(UIEffectSound::Ok);
        });
        tabFrameUI->SetTab(+page, {.titleStringTID = title, .active = isOffered, .onClickAction = show});
    };
    setTab(Page::Management, info->manageInfo->isViewMode ? Texts::tabLineup : Texts::manageLineup, true);
    setTab(Page::Formation, Texts::formation, info->isFormation);
    setTab(Page::SecondLineup, Texts::tabFarm, info->isSeconds);
    tabFrameUI->Apply();
    tabFrameUI->SelectTab(+info->activePage, -1, true);
}

void LineupBoxUI::ApplyPage(Page page) {
    // Picking the current tab again draws nothing; RefreshPage itself has no such test and can
    // redraw the page.
    if (mCurrPage == page) return;
    mCurrPage = page;
    RefreshPage();
    frameUI->SetTeamLogoByTeamTID(mSetInfo->teamTID);
    // A team id of 0 leaves the title as it was.
    if (mSetInfo->teamTID) frameUI->SetTitle(Manage::Utility::GetTeamNameFromTeamTID(mSetInfo->teamTID, false, true));
    tabFrameUI->Refresh();
}

void LineupBoxUI::RefreshPage() {
    // The pages share go_Page, so the previous one has to go before the next is shown.
    SetActiveAll(false);
    const SetInfo& info = *mSetInfo;
    if (mCurrPage == Page::Management) {
        info.manageInfo->isUserTeam = info.isUserTeam;
        ShowPage<LineupManageUI>("LineupManageUI", info.manageInfo);
    } else if (mCurrPage == Page::Formation) {
        info.formationInfo->isMyPlayer = false;
        // The formation follows the setting of the management page, so a caller sets it once.
        info.formationInfo->isDetailBoxTab = info.manageInfo->isDetailBoxTab;
        ShowPage<FormationViewUI>("FormationViewUI", info.formationInfo);
    } else if (mCurrPage == Page::SecondLineup) {
        info.storageInfo->isUserTeam = info.isUserTeam;
        info.storageInfo->rosterType = RosterType::Storage;
        ShowPage<InvenLineupUI>("SecondLineupUI", info.storageInfo);
    }
}

template <class PageUI, class Info>
void LineupBoxUI::ShowPage(const char* templateName, const Shared<Info>& pageInfo) {
    // The box's team replaces whatever the page's info held, which keeps the pages on one team.
    pageInfo->teamRoster = mSetInfo->teamRoster;
    pageInfo->teamTID = mSetInfo->teamTID;
    Active<PageUI>(+mCurrPage, UIResc("Lineup", templateName), go_Page)->Apply(pageInfo);
}

bool LineupBoxUI::Shuts() {
    // Without this, opening the box again on the same page would return early in ApplyPage and
    // leave the old team on the screen.
    mCurrPage = Page::Max;
    // onClose already sees page() as Max, while the box itself isn't hidden yet.
    if (mSetInfo) mSetInfo->onClose();
    SetActive(false);
    return true;
}

void LineupBoxUI::OnClickClose() {
    Shuts();
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
