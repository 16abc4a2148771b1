#pragma once

#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// Between two races of a broadcast. On a screen of its own it fetches the content once, connects anew and
/// loads the race's scene; inside the home panel PanelLoading does the loading. It begins again every 30 s.
class LoadingStreaming : public Component {
public:
    void OnStarted() override;
    void OnUpdate() override;

private:
    void RequestContent();
    Routine LoadBundles(QByteArray list);
    void Connect();
    void OnConnected();
    void Reload();

    double _time = 0;
    bool _isLoadingAssetBundle = false;
    int m_bundlesToCome = 0;
    bool m_isLeaving = false;
};

}  // namespace Trovenna
