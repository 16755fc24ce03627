#include "modes/quickmatch/setup/QuickMatchSetUpSceneUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchSetUpSceneUI)

void QuickMatchSetUpSceneUI::InitTabs(QuickMatch::Mode mode) {
    uiSubTab->onClickSubScene = Bind(this, [this](QuickMatchSubSceneX::Type type) { onClickContents(type); });
    uiSubTab->onClickUniform = Bind(this, [this] { onClickUniform(); });
    uiSubTab->Apply(QuickMatchSubSceneX::SetUpOf(mode));
}

void QuickMatchSetUpSceneUI::InitSide(QuickMatchCommonTeamUI& panel, FieldType field) {
    panel.onSelectedTeam = Bind(this, [this, field](int quickTeamTID) { onSelectedTeam(field, quickTeamTID); });
    panel.onClickLineup = Bind(this, [this](bool isMyTeam) { onClickLineup(isMyTeam); });
}

void QuickMatchSetUpSceneUI::OnShown() { AppSound::PlayUISound(UIEffectSound::SceneOpen); }
