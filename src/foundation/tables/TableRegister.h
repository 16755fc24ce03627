#pragma once
#include "foundation/tables/Cells.h"
#include "foundation/tables/Table.h"

// Every table of the game by area, in the order they are loaded. One that nothing reads has no class, and is skipped.
namespace TableRegister {
bool Add(std::string_view name, ITable& (*table)());
std::vector<ITable*> Known();         // in no order
ITable& Find(std::string_view name);  // by its class, which must be known

void OnMatchTBLs();
void OnContentsMatchTBLs();
void OnGameModeCommonTBLs();
void OnCommonTBLs();
void OnAccountTBLs();
void OnQuickMatchTBLs();
void OnMyClubTBLs();
void OnMissionTBLs();
void OnChampionshipTBLs();
void OnChallengeTBLs();
void OnTutorialTBLs();
void OnTodayModeTBLS();
void OnBusinessEventTBLs();
void OnAdvertisingTBLs();
}  // namespace TableRegister

// For the .cpp of a table: makes it known to the register.
#define REGISTER_TABLE(Name)                         \
    [[maybe_unused]] static const bool known##Name = \
        ::TableRegister::Add(#Name, []() -> ::ITable& { return Name::Inst(); });

// The same for one that derives from Table.h, whose reading it compiles too.
#define TABLE(Name)                                                    \
    template Name& ListTable<Name, Name::Data>::Inst();                \
    template void ListTable<Name, Name::Data>::MakeRow(void*, Cells&); \
    REGISTER_TABLE(Name)

template <class Self, class RowData>
Self& ListTable<Self, RowData>::Inst() {
    static Self* instance = new Self;
    return *instance;
}

template <class Self, class RowData>
void ListTable<Self, RowData>::MakeRow(void* memory, Cells& cells) {
    (new (memory) RowData)->ReadColumns(cells);
}
