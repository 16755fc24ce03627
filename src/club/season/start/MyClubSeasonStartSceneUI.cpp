#include "club/season/start/MyClubSeasonStartSceneUI.h"

#include "club/season/start/MyClubSeasonStartOkBoxUI.h"
#include "club/season/start/SeasonLevelUI.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubSeasonStartSelectLevelItemUI)
COMPONENT(MyClubSeasonStartSceneUI)

static const SeasonLevels& Results() { return MyClub::Utility::seasonMgr().levelMgr; }

void MyClubSeasonStartSelectLevelItemUI::Apply(const SeasonSettingDifficult& levelData) {
    level = levelData.level;
    object().name = Format("Level{0}", level);
    levelUI->Apply(level);
    go_Won->SetActive(Results().GetData(level).isFirstWin);
    ApplyLock(levelData);
}

void MyClubSeasonStartSelectLevelItemUI::ApplyLock(const SeasonSettingDifficult& levelData) {
    go_LockGroup->SetActive(!Results().IsOpen(level));
    if (auto before = SeasonSettingDifficultTBL::GetData(levelData.openTerms))
        UIUtil::SetText(text_Lock,
                        levelData.openTermsType == SeasonSettingDifficult::Terms::Played ? Texts::playASeasonOf
                                                                                         : Texts::winTheTitleOf,
                        before->levelName);
}

void MyClubSeasonStartSelectLevelItemUI::OnClickItem() {
    onSelectItem(level);
    AppSound::PlayUISound(UIEffectSound::Select);
}

int MyClubSeasonStartSceneUI::SuggestedLevel(const SeasonLevels& results) {
    int suggested = 1, before = 0;
    for (auto& row : SeasonSettingDifficultTBL::GetDatas()) {
        if (before < row.level && results.GetData(before).isFirstWin) suggested = row.level;
        before = row.level;
    }
    return suggested;
}

void MyClubSeasonStartSceneUI::Apply() {
    unit_LVScroll->RemoveAll();
    items.clear();
    for (auto& row : SeasonSettingDifficultTBL::GetDatas()) {
        auto item = items.emplace_back(unit_LVScroll->AddItem<MyClubSeasonStartSelectLevelItemUI>());
        item->Apply(row);
        item->onSelectItem = Bind(this, &MyClubSeasonStartSceneUI::OnSelectItem);
    }
    OnSelectItem(SuggestedLevel(Results()));
}

void MyClubSeasonStartSceneUI::OnSelectItem(int level) {
    selectLevel = level;
    for (auto& item : items) item->SetSelect(item->level == level);
    levelUI->Apply(level);
}

void MyClubSeasonStartSceneUI::OnClickSelectLevel() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (Results().IsOpen(selectLevel))
        MyClubSeasonStartOkBoxUI::Open({selectLevel, onSeasonStart});
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::leagueNotOpenYet);
}
