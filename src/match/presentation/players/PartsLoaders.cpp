#include "match/presentation/players/PartsLoaders.h"

#include "foundation/resources/ResourcePathConfig.h"
#include "match/presentation/direction/IngameDirectionConditionTBL.h"
#include "match/presentation/players/AnimatorMotionTBL.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/asset/Assets.h"
#include "runtime/body/Rig.h"

namespace ResourceCaching {
void BasicUnitResc::AddDefaultModelObject() {
    Add([] { Assets::Load<Skeleton>(ResourcePathConfig::g_PlayerBaseModelPath); });
}

void BasicUnitResc::AddDefaultModelAnimation() {
    for (std::string_view animator : {"ATTACKER", "DEFENDER", "JUDGEMENT"})
        Add([animator] {
            for (const AnimatorMotionData& row : AnimatorMotionTBL::GetDatas())
                if (row.state.starts_with(animator) && row.namesClip()) FindMotion(row.clip);
        });
}

void BasicUnitResc::AddDirectingAnimation() {
    Add([] {
        for (const IngameDirectionConditionData& row : IngameDirectionConditionTBL::GetDatas())
            if (row.motion.size() > 1) FindMotion(row.motion);
    });
}

void BasicUnitResc::Load(int loadCount) {
    for (auto& load : place.Next(list, loadCount)) load();
}

void PartsItemResc::Load(const PartsItemSRCs& src, int loadCount) {
    for (int tid : place.Next(src.list, loadCount)) LoadPartsItemResc(tid, src.teamPartsTID);
}

void PartsRTTxResc::Build(const PartsRTTxSRCs& src, int buildCount) {
    for (auto& text : place.Next(src.list, buildCount)) src.build(text, src.font);
}
}  // namespace ResourceCaching
