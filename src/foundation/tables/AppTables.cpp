/*
 * Registers the game's tables group by group, then lets TableManager load them together. The
 * manager holds the state, and isValid and Destroy only pass on to it.
 */
#include "foundation/tables/AppTables.h"

#include "foundation/tables/TableManager.h"
#include "foundation/tables/TableRegister.h"

bool AppTables::isValid() { return TableManager::Inst().isValid(); }

bool AppTables::Initialize() {
    // Leaves before registering anything when the tables are already loaded.
    if (isValid()) return false;
    TableRegister::OnMatchTBLs();
    TableRegister::OnContentsMatchTBLs();
    TableRegister::OnGameModeCommonTBLs();
    TableRegister::OnCommonTBLs();
    TableRegister::OnAccountTBLs();
    TableRegister::OnQuickMatchTBLs();
    TableRegister::OnMyClubTBLs();
    TableRegister::OnMissionTBLs();
    TableRegister::OnChampionshipTBLs();
    TableRegister::OnChallengeTBLs();
    TableRegister::OnTutorialTBLs();
    TableRegister::OnTodayModeTBLS();
    TableRegister::OnBusinessEventTBLs();
    TableRegister::OnAdvertisingTBLs();
    // Comes last, once every group is registered.
    return TableManager::Inst().Initialize();
}

void AppTables::Destroy() { TableManager::Inst().Destroy(); }
