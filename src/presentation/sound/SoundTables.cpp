#include "presentation/sound/SoundTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(SoundListTBL)
TABLE(SoundGroupTBL)
TABLE(SoundDefineTBL)
TABLE(SoundPlayerCheerTBL)
TABLE(SoundTeamCheerTBL)

Row<SoundPlayerCheerData> SoundPlayerCheerTBL::GetData(int playerTID, int teamGroupTID) {
    return FirstThat([&](auto& row) { return row.playerTID == playerTID && row.teamGroupTID == teamGroupTID; });
}
