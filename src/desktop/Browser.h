#pragma once

namespace desktop {

/// Has Qt WebEngine show the game's web pages. It isn't linked: its QML module is loaded with the first page,
/// and where that is missing or can't run, a page reports an error. Call it before the application is made.
void UseBrowser();

}  // namespace desktop
