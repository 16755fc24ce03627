#pragma once
#include <map>

#include "runtime/asset/Package.h"
#include "tools/pack/Atlases.h"
#include "tools/pack/Files.h"
#include "tools/pack/Table.h"

// All tables of tables/, with what they say about each other and about the rest of the content.
class Tables {
public:
    Tables(const Sources& sources, const Atlases& atlases, Mistakes& mistakes);

    std::vector<Package::Item> Make() const;

private:
    void Add(const std::string& path, const std::string& file, Mistakes& mistakes);
    std::string Missing(const Column& column, std::string_view cell) const;  // empty when it is there

    const Sources& sources_;
    const Atlases& atlases_;
    std::multimap<std::string, Table, std::less<>> tables_;  // one that lies in several files is there for each
};
