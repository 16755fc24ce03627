#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "foundation/tables/ITable.h"

class Cells;
class TableReader;

// Loads and keeps the rows of any table, whatever they are; Table.h gives them their type.
// Somebody may still look at a row when its table is loaded again: rows are unlisted then, and never freed.
class TableRows : public ITable {
public:
    std::string ToString() const override;
    bool Initialize() override;
    void Destroy() override;
    // Takes the place of all rows. When a line is wrong there are none, and an Error tells which.
    virtual bool Load(TableReader& reader);
    bool LoadText(std::string_view text);
    // Throws an Error when a header line names other columns than the rows have.
    void CheckHeader(std::string_view header, int version = 0);

    const std::string& file() const { return file_; }
    size_t count() const { return count_; }

protected:
    // "GameURLTBL" reads the file "GameURL" unless it names another one.
    TableRows(std::string_view name, std::string_view file, size_t rowSize);

    virtual void MakeRow(void* memory, Cells& cells) = 0;
    virtual void AddRow(const void* row) = 0;
    // Ends the load with a message about the row that is being added.
    [[noreturn]] void Refuse(std::string_view reason) const;
    [[noreturn]] void RefuseKey(int key) const;
    // Empties the table when it has more or fewer rows.
    bool HasRows(size_t wanted);

    const void* rows() const { return blocks.empty() ? nullptr : blocks.back(); }

private:
    std::string name, file_;
    size_t rowSize, count_ = 0;
    std::vector<void*> blocks;  // one for each load
    const Cells* line = nullptr;
};
