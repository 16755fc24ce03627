#include "match/presentation/direction/IngameDirectionConditionTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(IngameDirectionConditionTBL)

std::span<const IngameDirectionConditionTBL::Variant> IngameDirectionConditionTBL::GetData(IngameDirectionType type) {
    auto found = Inst().dicData.find(type);
    return found == Inst().dicData.end() ? std::span<const Variant>() : found->second;
}

void IngameDirectionConditionTBL::Destroy() {
    ListTable::Destroy();
    dicData.clear();
}

void IngameDirectionConditionTBL::AddData(const IngameDirectionConditionData& row) {
    auto& variants = dicData[row.type];
    auto same =
        std::ranges::find(variants, row.directionLink, [](const Variant& rows) { return rows[0]->directionLink; });
    (same == variants.end() ? variants.emplace_back() : *same).push_back(&row);
}
