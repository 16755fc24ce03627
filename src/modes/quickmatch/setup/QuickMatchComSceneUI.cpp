#include "modes/quickmatch/setup/QuickMatchComSceneUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchComSceneUI)

void QuickMatchComSceneUI::Init() {
    uiAway->Init();
    uiHome->Init();
    InitSide(*uiAway, FieldType::Away);
    InitSide(*uiHome, FieldType::Home);
    uiCompare->Init();
    uiCompare->onChangeField = Bind(this, [this](FieldType field) { onChangeField(field); });
    InitTabs(QuickMatch::Mode::vsCom);
}

void QuickMatchComSceneUI::Refresh(QuickMatch::MatchInfo& match) {
    const QuickMatch::Team &away = match.GetTeam(FieldType::Away), &home = match.GetTeam(FieldType::Home);
    uiAway->Apply(away, !away.isMyTeam);
    uiHome->Apply(home, !home.isMyTeam);
    uiCompare->Refresh_GameSetting(match, true);
    uiCompare->Refresh_Compare(away.roster, home.roster);
    uiCompare->Refresh_FieldSelect(match.myTeam.fieldType);
    UIUtil::SetButtonEnabled(button_GameSetting, match.isAblePlay());
    UIUtil::SetButtonEnabled(button_Start, match.isAblePlay());
}

void QuickMatchComSceneUI::OnClickStart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickStart();
}

void QuickMatchComSceneUI::OnClickGameSetting() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickGameSetting();
}
