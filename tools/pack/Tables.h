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
    std::string Missing(const Column& column, std::string_view cell) const;  // empty when it is there

    const Sources& sources_;
    const Atlases& atlases_;
    std::map<std::string, Table, std::less<>> tables_;
};
