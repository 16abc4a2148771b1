#pragma once

#include "base/GameBuildConfig.h"

namespace Trovenna {

/// Raises the parts of the version in the project's file, below the working folder. Raising one part resets
/// no other. A file that is missing or broken throws std::runtime_error, and stays as it is.
struct HandleVersionEditor {
    static constexpr char Path[] = "assets/VersionCode.json";

    static VersionConfig GetCurrentVersion();

    static void UpMajor();
    static void UpMirnor();
    static void UpRevision();
    static void UpBuild();             ///< appends a 1: "7" becomes "71"
    static void ReadVersion();         ///< into the log
    static void RefresFromJsonFile();  ///< only checks it
};

}  // namespace Trovenna
