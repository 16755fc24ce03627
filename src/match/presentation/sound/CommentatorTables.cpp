#include "match/presentation/sound/CommentatorTables.h"

#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"

void CommentatorData::ReadGroups(Cells& cells) {
    for (int& group : CommentatorList) {
        const std::string_view cell = cells.isEnd() ? "" : cells.Next();
        if (cell.empty()) return;
        Cells("Commentator", 0, cell).Read(group);
    }
}

void CommentatorData::ReadColumns(Cells& cells) {
    Type = FromName<CommentarySituation>(cells.Next()).value_or(CommentarySituation::None);
    cells.Read(Skip(), Priority);
    ReadGroups(cells);
}

void CommentatorHLData::ReadColumns(Cells& cells) {
    cells.Read(Type, commentatorTypeTID, Skip(), Priority);
    ReadGroups(cells);
}

void CommentatorListData::ReadColumns(Cells& cells) {
    int once = 0;
    cells.Read(groupTID, path, name, delay, once, Skip());
    repeat = once == 0;
    Func = FromName<CommentatorFuncType>(cells.Next()).value_or(CommentatorFuncType::Random);
    cells.Read(Param);
}

TABLE(CommentatorTBL)
TABLE(CommentatorHLTBL)
TABLE(CommentatorListTBL)

namespace {
template <class Table>
bool LoadCommentator(Table& table, int& loaded, int wanted) {
    if (loaded == wanted && !Table::GetDatas().empty()) return true;
    table.Destroy();
    TableReader reader;
    if (!reader.Open(Format("{0}_{1}", table.file(), wanted)) || !table.Load(reader)) return false;
    loaded = wanted;
    return true;
}
}  // namespace

bool CommentatorTBL::LoadData(int commentatorType) { return LoadCommentator(Inst(), Inst().level, commentatorType); }

bool CommentatorListTBL::LoadData(int commentatorType) {
    return LoadCommentator(Inst(), Inst().curCommentary, commentatorType);
}

Row<CommentatorData> CommentatorHLTBL::GetCommentatorData(int commentatorType, CommentarySituation situation) {
    return FirstThat([&](auto& row) { return row.commentatorTypeTID == commentatorType && row.Type == situation; })
        .get();
}
