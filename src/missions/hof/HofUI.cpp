#include "missions/hof/HofUI.h"

#include "facts/missions/MissionManager.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/hof/HofListUI.h"
#include "protocol/missions/Achievements.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitTabListExUI.h"

COMPONENT(HofUI)

namespace {
Hof& TheHall() { return MissionManager::Inst().hof; }
Ref<HofUI> TheTab() { return MissionBoxUI::GetUI<HofUI>(MissionBoxUI::MissionTab::HOF); }

const bool hofAdded = MissionBoxUI::AddTab(
    MissionBoxUI::MissionTab::HOF,
    {"HofUI",
     &Hof::changed,
     [] { TheTab()->Enter(); },
     {{Texts::allTime, [] { TheTab()->OnSelectTotal(); }}, {Texts::lastMonth, [] { TheTab()->OnSelectWeek(); }}}});
}  // namespace

void HofUI::Init() {
    hofListUI->Init();
    hofListUI->onChangedFilterDropdown = Bind(this, &HofUI::FilterItemUIs);
    topTabListUI->onSelect = Bind(this, &HofUI::OnSelectTopperTab);
    topTabListUI->onEndPage = Bind(this, &HofUI::OnDisablePageButton);
}

void HofUI::Apply(int) {
    std::vector<UnitTabUI::SetInfo> tabs;
    for (auto* page : TheHall().GetContentsCategories()) tabs.emplace_back().title = page->title;
    topTabListUI->SetData(tabs, 0, 0);
    topTabListUI->Adjust(0);
}

void HofUI::Refresh() {
    bool isSeason = currRecordType == Hof::RecordType::PrevSeason;
    auto items = TheHall().GetAllItemsWithPingPong(currContentIndex);
    hofListUI->Apply(items, currRecordType, TheHall().GetSubCategoryStrings(currContentIndex));
    UIUtil::SetActive(text_Notice, isSeason);
    UIUtil::SetText(text_ListTitle, isSeason ? Texts::lastMonth : Texts::allTime);
    UIUtil::SetText(text_Empty, isSeason ? Texts::noRecordLastMonth : Texts::noRecordHereYet);
    UIUtil::SetActive(text_Empty, items.empty());
}

void HofUI::Enter() {
    TheHall().isLoadedMyInfo = false;
    Load(0, Hof::RecordType::Total);
}

void HofUI::Load(int contentIndex, Hof::RecordType recordType) {
    auto* page = TheHall().GetCategory({contentIndex});
    if (!page || !Net::GProtocol::OnSend_R_HOF_INFO_RECURSION(page->subCategoryIDs, recordType).isOK()) return;
    currContentIndex = contentIndex;
    currRecordType = recordType;
}

void HofUI::FilterItemUIs(int subCategoryIndex) {
    auto* kind = TheHall().GetCategory({currContentIndex, subCategoryIndex});
    hofListUI->Refresh(kind ? kind->itemList : TheHall().GetAllItemsWithPingPong(currContentIndex), currRecordType);
}

void HofUI::OnSelectTopperTab(int slot) {
    int index = topTabListUI->RecordIndex(slot);
    if (index != currContentIndex) Load(index, currRecordType);
}

void HofUI::OnDisablePageButton(bool isFirstPage, bool isLastPage) {
    UIUtil::SetButtonEnabled(button_Left, !isFirstPage);
    UIUtil::SetButtonEnabled(button_Right, !isLastPage);
    for (auto& button : {button_Left, button_Right}) UIUtil::SetActive(button, !isFirstPage || !isLastPage);
}

void HofUI::OnClickLeftInTopperTab() {
    topTabListUI->SetPrevPage();
    topTabListUI->Adjust(0);
}

void HofUI::OnClickRightInTopperTab() {
    topTabListUI->SetNextPage();
    topTabListUI->Adjust(0);
}
