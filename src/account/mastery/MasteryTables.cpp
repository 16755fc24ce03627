#include "account/mastery/MasteryTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(UserMasteryListTBL)
TABLE(UserMasterySkillTBL)
TABLE(UserMasteryStepTBL)
TABLE(UserMasteryResetTBL)

Row<UserMasterySkillData> UserMasterySkillTBL::GetData(int listTID, int level) {
    return FirstThat([&](auto& skill) { return skill.listTID == listTID && skill.level == level; });
}
