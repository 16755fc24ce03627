#include "modes/quickmatch/setup/QuickMatchSubTabUI.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/records/QuickMatchRecordUI.h"
#include "modes/quickmatch/records/QuickMatchStatisticsBoxUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchSubTabUI)

void QuickMatchSubTabUI::Apply(QuickMatchSubSceneX::Type curScene) {
    for (int mode = 0; auto& button : button_SubScenes) {
        const auto scene = QuickMatchSubSceneX::SetUpOf(QuickMatch::Mode(mode++));
        button->Set(scene == curScene, scene != curScene);
        button->onChosen = Bind(this, [this, scene] { onClickSubScene(scene); });
    }
}

void QuickMatchSubTabUI::OnClickMatchRecord() {
    AppSound::PlayUISound(UIEffectSound::Select);
    QuickMatchRecordUI::Open();
    Net::GProtocol::OnSend_R_QUICKMATCH_RECORDS();  // who has just left a match is there before it is booked
}

void QuickMatchSubTabUI::OnClickStatistic() {
    AppSound::PlayUISound(UIEffectSound::Select);
    QuickMatchStatisticsBoxUI::Open(DataCenter::QuickMatchManagerX::Get().statisticInfo.refreshTime);
}

void QuickMatchSubTabUI::OnClickUniform() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickUniform();
}
