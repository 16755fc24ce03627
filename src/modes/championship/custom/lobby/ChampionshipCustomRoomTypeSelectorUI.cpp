#include "modes/championship/custom/lobby/ChampionshipCustomRoomTypeSelectorUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionBoxes.h"
#include "texts/ChampionshipRooms.h"

COMPONENT(ChampionshipCustomRoomTypeSelectorUI)

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;
using Wheel = UnitFluidScrollUI::DetailItem;
using ScrollKind = ChampionshipCustomRoomTypeSelectorUI::ScrollKind;

namespace {
Wheel Words(const ChampionshipPlayerTypeOptionData& option) { return {GetString(option.nameStringID), option.TID}; }
Wheel Words(const ChampionshipInningOptionData& option) { return {GetString(option.inningStringID), option.TID}; }
Wheel Words(const ChampionshipEntryOptionData& option) {
    return {GetStringFormat(Texts::upTo, option.entryMax), option.TID};
}
Wheel Words(const ChampionshipCostOptionData& option) {
    if (!option.guestCost) return {GetString(Texts::freeEntry), option.TID};
    return {GetStringFormat(Texts::amountOfFee, Manage::Utility::GetNumberString(option.guestCost)), option.TID,
            UnitFluidScrollUI::ItemType::Cost, option.guestCostType};
}

template <class Table>
std::vector<Wheel> OptionsOf(bool (*isOffered)(const typename Table::Data&) = [](auto&) { return true; }) {
    std::vector<Wheel> choices;
    for (auto& option : Table::GetListData())
        if (isOffered(*option)) choices.push_back(Words(*option));
    return choices;
}

std::vector<Wheel> ChoicesOf(ScrollKind kind) {
    switch (kind) {
        case ScrollKind::PlayerType: return OptionsOf<ChampionshipPlayerTypeOptionTBL>();
        case ScrollKind::Inning:  // one for each length
            return OptionsOf<ChampionshipInningOptionTBL>([](auto& option) {
                return ChampionshipInningOptionTBL::GetDataByInning(option.inning).get() == &option;
            });
        case ScrollKind::Entry:
            return OptionsOf<ChampionshipEntryOptionTBL>([](auto& option) { return !option.isOnlyOfficial; });
        default: return OptionsOf<ChampionshipCostOptionTBL>();
    }
}
}  // namespace

ChampionshipCustomRoomTypeSelectorUI::Options ChampionshipCustomRoomTypeSelectorUI::DefaultOptions() {
    auto usual = ChampionshipDefaultOptionTBL::GetData(+Championship::ChampMode::Custom);
    if (!usual) return {};
    return {usual->playerOptionTID, usual->inningOptionTID, usual->entryOptionTID, usual->costOptionTID};
}

void ChampionshipCustomRoomTypeSelectorUI::Apply(const Options& chosen) { ApplyWheels(chosen, false); }

void ChampionshipCustomRoomTypeSelectorUI::ApplyAll() {
    const bool hasAll = ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipDefineSeach) == 1;
    ApplyWheels(hasAll ? Options() : DefaultOptions(), hasAll);
}

void ChampionshipCustomRoomTypeSelectorUI::ApplyWheels(const Options& chosen, bool hasAll) {
    for (int kind = 0; kind < +ScrollKind::Max; ++kind) {
        auto choices = ChoicesOf(ScrollKind(kind));
        if (hasAll) choices.insert(choices.begin(), Wheel{.text = GetString(Texts::all)});
        auto start = std::ranges::find(choices, chosen[size_t(kind)], &Wheel::UID);
        scrollUIs[size_t(kind)]->Apply(
            {.defaultIndex = start == choices.end() ? 1 : int(start - choices.begin()) + 1,
             .headTitle = GetString(Texts::numberOfTeams + kind),
             .lstDetailItem = std::move(choices),
             .onChanged = Bind(this, [this](const Ref<UnitFluidScrollItemUI>&) { onChanged(); })});
    }
}

void ChampionshipCustomRoomTypeSelectorUI::Reset() {
    for (auto& wheel : scrollUIs) wheel->Reset();
}

int ChampionshipCustomRoomTypeSelectorUI::Chosen(ScrollKind kind) const {
    auto chosen = scrollUIs[size_t(+kind)]->selectedItemUI();
    return chosen ? chosen->value() : 0;
}
