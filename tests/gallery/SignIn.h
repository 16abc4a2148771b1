#pragma once

#include <QDirIterator>
#include <QFile>

#include "app/GameScenes.h"
#include "engine/View.h"
#include "gallery/Gallery.h"
#include "support/Player.h"
#include "support/SampleHorse.h"
#include "support/UsualAnswers.h"

namespace Gallery {

/// Answers every PictureAddress with the picture of that name.
inline void ServePictures(TestHttp& http) {
    const QString folder = ":/assets/pictures";
    for (QDirIterator files(folder, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        if (file.open(QIODevice::ReadOnly))
            http.Always(file.fileName().mid(folder.size()), 200, file.readAll());
    }
}

/// Brings the whole game to its main menu, as Ana. `prepare` may change what the server answers on the way.
inline void SignIn(TestGame& game, const std::function<void()>& prepare = {}) {
    Trovenna::DefineScenes(game.world.scenes);
    AnswerAsUsual(*game.http);
    ServePictures(*game.http);
    if (prepare) prepare();
    game.secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game.world.scenes.Load("SplashScene");
    game.Run(4);
}

}  // namespace Gallery
