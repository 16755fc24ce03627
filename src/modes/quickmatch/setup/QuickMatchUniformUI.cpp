#include "modes/quickmatch/setup/QuickMatchUniformUI.h"

#include "cards/items/ItemTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "facts/shop/ShopEntryTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/ShopEntry.h"

COMPONENT(QuickMatchUniformUI)
POPUP(QuickMatchUniformUI, 43, Popup::Page, 920, UIResc(12029))

namespace {
const QuickMatch::Team& TeamToDress() { return DataCenter::QuickMatchManagerX::Get().matchInfo.myTeam; }

// A club has only what it wears.
std::vector<int> UniformItemsOf(int quickTeamTID) {
    if (QuickMatch::Utility::IsMyClubRoster(quickTeamTID)) {
        auto worn = UniformListTBL::GetData(QuickMatch::Utility::GetTeamUniformTID(quickTeamTID));
        return worn ? std::vector{worn->itemTID} : std::vector<int>();
    }
    auto row = QuickMatchTeamUniformListTBL::GetData(quickTeamTID);
    return row ? row->uniformItemTID : std::vector<int>();
}

int UniformOf(int itemTID) { return int(ItemTBL::GetData(itemTID)->itemEffectValue); }
}  // namespace

void QuickMatchUniformUI::Open(Action<int> onSelect) {
    auto box = MainUI::Open<QuickMatchUniformUI>(UI::QuickMatchUniformUI);
    if (!box) return;
    box->onSelectUniform = std::move(onSelect);
    box->SetUniformList();
}

void QuickMatchUniformUI::SetUniformList() {
    uniformTID = TeamToDress().uniformTID;
    itemTIDs = UniformItemsOf(TeamToDress().quickTeamTID);
    std::erase_if(itemTIDs, [](int itemTID) { return !ItemTBL::GetData(itemTID); });
    scroll_Unifom->Init();
    scroll_Unifom->RemoveAll();
    int worn = -1;
    for (int index = 0; index < int(itemTIDs.size()); ++index) {
        const int itemTID = itemTIDs[size_t(index)];
        auto row = scroll_Unifom->AddItem();
        row->Get<UnitItemUI>()->Apply(itemTID, 1, UnitItemUI::NameType::NAME);
        row->Get<UnitChoiceUI>()->onChosen = Bind(this, [this, index] { Select(index); });
        UIUtil::SetActive(row->FindBelow("InUse"), UniformOf(itemTID) == uniformTID);
        if (UniformOf(itemTID) == uniformTID) worn = index;
    }
    Select(worn);
}

void QuickMatchUniformUI::Select(int index) {
    for (int i = 0; i < scroll_Unifom->count(); ++i) scroll_Unifom->FindItem<UnitChoiceUI>(i)->Set(i == index);
    UIUtil::SetActive(unit_item, index >= 0);
    if (index < 0) return;
    uniformTID = UniformOf(itemTIDs[size_t(index)]);
    unit_item->Apply(itemTIDs[size_t(index)], 1, UnitItemUI::NameType::NAME);
    if (auto uniform = UniformListTBL::GetData(uniformTID)) UIUtil::SetText(text_Desc, uniform->descriptionTID);
    UIUtil::SetActive(goEquipState, uniformTID == TeamToDress().uniformTID);
}

void QuickMatchUniformUI::OnClickApply() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onSelectUniform(uniformTID);
    SetActive(false);
}

void QuickMatchUniformUI::OnClickShop() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    Shop::Utility::Enter(+ShopIntro::Quick_Uniform);
}

void QuickMatchUniformUI::OnBackKey() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
