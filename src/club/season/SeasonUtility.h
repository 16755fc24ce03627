#pragma once
#include <string>

namespace MyClub::Utility {
std::string GetSeriesName(int seriesType);  // MyClub::Season::SeriesType
}  // namespace MyClub::Utility
