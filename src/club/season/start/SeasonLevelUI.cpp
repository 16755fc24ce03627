#include "club/season/start/SeasonLevelUI.h"

#include "club/season/start/MyClubSeasonStartRewardUI.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"

COMPONENT(SeasonLevelUI)

void SeasonLevelUI::Apply(int level) {
    using enum MyClubSeasonStartRewardUI::Series;
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting) return;
    UIUtil::SetImage(image_Emblem, UIUtil::GetAtlas("SeasonLevelIcon"), setting->iconRescName);
    UIUtil::SetText(text_Name, setting->levelName);
    UIUtil::SetText(text_GameCount, setting->gameCountString);
    UIUtil::SetText(text_Desc,
                    setting->descStringID    ? setting->descStringID
                    : setting->gameCount > 0 ? Texts::aboutRaceAndPostSeason
                                             : Texts::aboutPostSeasonOnly,
                    setting->gameCount);
    if (prRewardUI) prRewardUI->Apply(level, PennantRace);
    if (psRewardUI) psRewardUI->Apply(level, PostSeason);
}
