#include "modes/quickmatch/setup/QuickMatchSettingUI.h"

#include "engine/tables/StadiumTBL.h"
#include "facts/match/StadiumTables.h"
#include "facts/match/TimeSettingTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/MainUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(QuickMatchSettingUI)
POPUP(QuickMatchSettingUI, 40, Popup::Page, 950, UIResc(12024))
RECORD(QuickMatchSettingUI::Sky)

static QuickMatch::MatchInfo& MatchToSet() { return DataCenter::QuickMatchManagerX::Get().matchInfo; }

template <class Options, class Settings>
void QuickMatchSettingUI::Sky::Fill(int currentTID, bool includeRandom) {
    optionTIDs.clear();
    auto offer = [this](int tID, int name) {
        if (optionTIDs.size() == toggles.size()) return;
        auto& toggle = *toggles[optionTIDs.size()];
        toggle.SetName(name);
        toggle.onChosen = [this, tID] { Select(tID); };
        optionTIDs.push_back(tID);
    };
    if (includeRandom) offer(0, Texts::randomChoice);
    for (auto& option : Options::GetListData())
        if (auto setting = Settings::GetData(option->settingTID)) offer(option->tID, setting->nameTID);
    Select(currentTID);
}

void QuickMatchSettingUI::Sky::Select(int wantedTID) {
    optionTID = wantedTID;
    for (size_t i = 0; i < toggles.size(); ++i) {
        toggles[i]->SetActive(i < optionTIDs.size());
        toggles[i]->Set(i < optionTIDs.size() && optionTIDs[i] == optionTID);
    }
}

void QuickMatchSettingUI::Open(Action<> onApplied) {
    auto box = MainUI::Open<QuickMatchSettingUI>(UI::QuickMatchSettingUI);
    if (!box) return;
    const auto& match = MatchToSet();
    box->onApplied = std::move(onApplied);
    box->weather.Fill<QuickMatchWeatherOptionTBL, WeatherSettingTBL>(match.weatherOptionTID,
                                                                     match.weatherIncludeRandom());
    box->time.Fill<QuickMatchTimeOptionTBL, TimeSettingTBL>(match.timeOptionTID, match.timeIncludeRandom());
    box->SetStadiumList();
}

void QuickMatchSettingUI::SetStadiumList() {
    const auto& match = MatchToSet();
    int current = match.stadiumTID < 1 ? 0 : -1;
    stadiums.clear();
    pool_Stadium->ClearItem();
    for (auto& option : QuickMatchStadiumOptionTBL::GetListData()) {
        auto stadium = StadiumTBL::GetData(option->stadiumTID);
        if (!stadium || !stadium->isUsed) continue;
        const int index = int(stadiums.size());
        stadiums.push_back(option);
        auto item = pool_Stadium->AddItem();
        item->Get<UnitTeamUI>()->ApplyByGroupTID(option->teamGroupTID);
        item->Get<UnitChoiceUI>()->onChosen = Bind(this, [this, index] { SelectStadium(index); });
        if (option->stadiumTID == match.stadiumTID &&
            (match.stadiumTeamGroupTID < 0 || match.stadiumTeamGroupTID == option->teamGroupTID))
            current = index;
    }
    SelectStadium(stadiums.empty() ? -1 : current);
}

// Against anybody the service chooses the ground.
void QuickMatchSettingUI::SelectStadium(int index) {
    stadiumIndex = index;
    for (int i = 0; i < pool_Stadium->Count(); ++i)
        pool_Stadium->FindItem<UnitChoiceUI>(i)->Set(i == index, MatchToSet().playMode != QuickMatch::Mode::vsUser);
}

void QuickMatchSettingUI::OnClickApply() {
    auto& match = MatchToSet();
    if (stadiumIndex >= 0) {
        match.SetStadium(stadiums[size_t(stadiumIndex)]->stadiumTID);
        match.stadiumTeamGroupTID = stadiums[size_t(stadiumIndex)]->teamGroupTID;
    }
    match.SetWeatherOption(weather.optionTID);
    match.SetTimeOption(time.optionTID);
    AppSound::PlayUISound(UIEffectSound::Ok);
    onApplied();
    if (stadiumIndex >= 0) SetActive(false);
}

void QuickMatchSettingUI::OnBackKey() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
