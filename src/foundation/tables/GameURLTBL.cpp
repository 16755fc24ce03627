#include "foundation/tables/GameURLTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(GameURLTBL)

std::string GameURLTBL::GetStoreURL(int market) {
    static constexpr int stores[] = {10005, 10006, 10004};  // by AppConfig's market
    if (market < 0 || market >= int(std::size(stores))) return "";
    auto row = GetData(stores[market]);
    return row ? row->url : "";
}
