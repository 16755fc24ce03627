#include "modes/quickmatch/setup/QuickMatchCommonCompareUI.h"

#include "cards/Roster.h"
#include "cards/utility/StatUtility.h"
#include "engine/core/GameGlobal.h"
#include "facts/match/StadiumTables.h"
#include "facts/match/TimeSettingTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchCommonCompareUI)

namespace {
using Strengths = std::array<int, 4>;  // batting, running, pitching, defence

Strengths StrengthsOf(const Roster& roster) {
    using enum PlayerStat;
    const PlayerList batters = roster.GetMainRosterBatters(), pitchers = roster.GetMainRosterPitchers();
    auto mean = [](const PlayerList& cards, auto... stats) {
        return (Manage::Utility::GetAVGOverall(cards, stats) + ...) / int(sizeof...(stats));
    };
    return {mean(batters, B_Contact, B_Power, B_BattingEye), mean(batters, R_Sense),
            mean(pitchers, P_Control, P_BallPower, P_Mental), mean(batters, D_Defense, D_Throw)};
}

void ShowStrengths(const std::vector<Ref<BarGraph>>& bars, const Strengths& own, const Strengths& other) {
    constexpr float thick = 14, thin = 8;
    const int full = std::max(GameGlobal::maxStatusLimit(), std::ranges::max(own));
    for (size_t i = 0; i < std::min(bars.size(), own.size()); ++i) {
        const bool leads = own[i] > other[i];
        bars[i]->SetValue(0, float(full), float(own[i]), true);
        bars[i]->SetColor(leads ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
        bars[i]->object().FindBelow("bar")->Get<LayoutRect>()->SetHeight(leads ? thick : thin);
    }
}

template <class Setting>
int NameOrRandom(Row<Setting> setting) {
    return setting ? setting->nameTID : Texts::randomChoice;
}
}  // namespace

void QuickMatchCommonCompareUI::Init() {
    for (int rule = 0; auto& button : inningButtons)
        button->onChosen = Bind(this, [this, rule = PlayRuleType(rule++)] { OnSelectInning(rule); });
    for (int field = 0; auto& button : fieldButtons)
        button->onChosen = Bind(this, [this, field = FieldType(field++)] { onChangeField(field); });
}

void QuickMatchCommonCompareUI::ShowSettings(bool isKnown) {
    for (auto& part : settings) UIUtil::SetActive(part, isKnown);
}

void QuickMatchCommonCompareUI::Refresh_GameSetting(const QuickMatch::MatchInfo& match, bool isAbleChange) {
    constexpr int howOneInningBegins = Texts::fromTheNinthInning;  // the other rules follow
    UIUtil::SetActive(go_Unselected, match.stadiumTID < 1);
    UIUtil::SetActive(go_Selected, match.stadiumTID > 0);
    uiTeam_Stadiun->SetStadiumByStadiumTID(match.stadiumTID);
    UIUtil::SetText(label_Weather, NameOrRandom(WeatherSettingTBL::GetData(match.weatherSettingTID)));
    UIUtil::SetText(label_Time, NameOrRandom(TimeSettingTBL::GetData(match.timeSettingTID)));
    UIUtil::SetText(label_Inning, QuickMatch::Utility::GetInningName(match.playRuleType));
    UIUtil::SetActive(label_Rule, match.playRuleType < PlayRuleType::Max);
    if (match.playRuleType < PlayRuleType::Max) UIUtil::SetText(label_Rule, howOneInningBegins + +match.playRuleType);
    for (int rule = 0; auto& button : inningButtons) button->Set(rule++ == +match.playRuleType, isAbleChange);
}

void QuickMatchCommonCompareUI::Clear_GameSetting(PlayRuleType length) {
    for (auto& part : {go_Unselected, go_Selected}) UIUtil::SetActive(part, false);
    for (auto& label : {label_Weather, label_Time}) UIUtil::SetText(label, "-");
    UIUtil::SetText(label_Inning, "");
    UIUtil::SetActive(label_Rule, false);
    for (int rule = 0; auto& button : inningButtons) button->Set(rule++ == +length, true);
}

void QuickMatchCommonCompareUI::Refresh_Compare(const Shared<Roster>& away, const Shared<Roster>& home) {
    UIUtil::SetActive(go_Compare, away && home);
    if (!away || !home) return;
    const Strengths visitors = StrengthsOf(*away), hosts = StrengthsOf(*home);
    ShowStrengths(uiGraphAway, visitors, hosts);
    ShowStrengths(uiGraphHome, hosts, visitors);
}

void QuickMatchCommonCompareUI::Refresh_FieldSelect(FieldType mine) {
    UIUtil::SetActive(go_FieldSelect, mine < FieldType::Max);
    for (int field = 0; auto& button : fieldButtons) button->Set(field++ == +mine);
}

// Another length begins with the first weather again.
void QuickMatchCommonCompareUI::OnSelectInning(PlayRuleType rule) {
    constexpr int firstWeather = 1, asItIs = -1;
    auto option = QuickMatchPlayTypeOptionTBL::GetDataByPlayRuleType(rule);
    if (!option) return;
    auto& mode = DataCenter::QuickMatchManagerX::Get();
    mode.ChangeOptions(option->tID, asItIs, firstWeather, asItIs);
    mode.CalcStarterStamina_vsCom();
    Refresh_GameSetting(mode.matchInfo, true);
    onChangeInning(option->tID);
}
