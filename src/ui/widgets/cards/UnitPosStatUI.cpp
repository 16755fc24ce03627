/*
 * Shows a player's grade at each position the template lists. Apply goes through the slots, and
 * ApplyStat looks up the grade for the rating there, then picks the slot's visibility, colours and
 * effect. A slot can show another player later, so each path also sets the effect.
 */
#include "ui/widgets/cards/UnitPosStatUI.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

namespace UnitS {
RECORD(PosStat)
bool PosStat::Read(std::string_view text) { return KindOf<decltype(posType)>().Read(&posType, text); }
}  // namespace UnitS
COMPONENT(UnitPosStatUI)

namespace {
constexpr int plainLabel = 2, plainValue = 4;  // colours of the skin

// Colour 2 and "SS" make "<colorid=#2>SS</colorid>".
void Write(const Ref<Text>& text, int colorID, std::string_view words) {
    UIUtil::SetText(text, "<colorid=#{0}>{1}</colorid>", colorID, words);
}

void PlayEffect(const UnitS::PosStat& stat, bool isTop) {
    UIUtil::SetActive(stat.go_Effect, isTop);
    if (!stat.ani_Effect) return;
    stat.ani_Effect->SetEnabled(isTop);
    if (!isTop) return;
    // Starts the clip from its beginning each time a top grade is applied, even if it was already
    // running.
    stat.ani_Effect->Rewind();
    stat.ani_Effect->Play();
}
}  // namespace

void UnitPosStatUI::Apply(const Shared<PlayerBase>& pBase) {
    if (!pBase) return;
    for (auto& stat : mStats) ApplyStat(stat, *pBase);
}

void UnitPosStatUI::ApplyStat(const UnitS::PosStat& stat, const PlayerBase& pBase) {
    auto grade = PlayerDefinePositionGradeTBL::GetData(pBase.GetPositionStat(stat.posType));
    auto name = Manage::Utility::GetPositionNameENG(stat.posType);
    bool isPitcher = pBase.isPitcher();
    // A pitcher's slot disappears where he has no grade; a batter's stays and shows "-".
    UIUtil::SetActive(stat.go_This, grade || !isPitcher);
    if (!grade) {
        // Must come before the return for pitchers, or the effect would keep the state the last
        // player left.
        PlayEffect(stat, false);
        if (isPitcher) return;
        Write(stat.txtName, plainLabel, name);
        Write(stat.txtStat, plainValue, "-");
        return;
    }
    bool isMain = pBase.IsMainPos(stat.posType);
    Write(stat.txtName,
          isPitcher ? (isMain ? grade->pitcherMainColorID : grade->pitcherOtherColorID)
                    : (isMain ? grade->batterMainColorID : grade->batterOtherColorID),
          name);
    // The grade has its own colour at a main position; elsewhere it is plain.
    Write(stat.txtStat, isMain ? grade->gradeColorID : plainValue, grade->gradeName);
    // The top grade is told by its ID: were maxCount 9, a tID of 9 would play the effect and 8
    // would not.
    PlayEffect(stat, grade->tID >= PlayerDefinePositionGradeTBL::maxCount());
}
