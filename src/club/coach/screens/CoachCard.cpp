/*
 * Draws a head coach's card from two table rows: his own gives name, team and photo, and the one
 * for his grade gives the frame. Both are looked up before anything is changed, so an unknown
 * coach leaves the previous card standing.
 */
#include "club/coach/screens/CoachCard.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/coach/CoachTables.h"
#include "foundation/resources/AssetManager.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(CoachCard)

void CoachCard::SetCoach(int coachTID) {
    auto coach = MyClubHeadCoachKindTBL::GetData(coachTID);
    // Grade 0 stands for a missing coach. The table must have no row for it, because the lines
    // below read the coach as soon as a look is found.
    auto look = MyClubHeadCoachCardResouceTBL::GetData(coach ? coach->grade : 0);
    if (!look) return;
    UIUtil::SetText(text_Name, coach->name);
    UIUtil::SetText(text_Position, Texts::headCoachOfClass, MyClubHeadCoachGradeTBL::GetGradeColor(coach->grade),
                    MyClubHeadCoachGradeTBL::GetGradeName(coach->grade));
    unit_TeamUI->SetTeamMarkByTeamTID(coach->teamTID);

    auto atlas = UIUtil::GetAtlas("HeadCoachCard");
    UIUtil::SetImage(image_Grade, atlas, look->cardGradeIcon);
    UIUtil::SetImage(image_NameBG, atlas, look->nameBG);
    UIUtil::SetImage(image_TeamBG, atlas, coach->imageTeamBg);
    auto photo = AssetManager::LoadAssetRes<Texture>("Coach/" + coach->imageHeadCoachPath, coach->imageHeadCoach);
    // A stock picture takes the place of a photo that can't be loaded.
    UIUtil::SetRawImage(rawImage_Photo,
                        photo ? photo : AssetManager::LoadAssetRes<Texture>("PlayerPhoto", "170124_PLAYER_004"));
    UIUtil::SetActive(go_Light, coach->grade == MyClubHeadCoachGradeTBL::GetMaxGrade());
}
