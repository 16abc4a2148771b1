#pragma once

#include "api/records/HorseRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/stage/Animator.h"

namespace Trovenna {
using namespace engine;

/// A horse's energy, and the time until it gains more.
class EnergyGauge : public Control {
public:
    template <class Parent>
    EnergyGauge(Parent* parent, const QString& name) : Control(parent, name) {
        btnAddMoreEnergy.clicked.AddListener(this, &EnergyGauge::OnAddMoreEnergy);
    }

    Signal<> ended;  ///< the countdown: only the server knows what the horse has now

    void Init(std::shared_ptr<HorseDetailData> horse);
    /// The horse's record is kept up to date as well, for whoever it is handed to.
    void Pass(double seconds);

private:
    void OnAddMoreEnergy();

    Text m_textEnergy{this, "m_textEnergy"};
    Text m_textCountDownEnergy{this, "m_textCountDownEnergy"};
    Image m_imgEnergy{this, "m_imgEnergy"};
    Animator icon{this, "icon", Optional};  ///< "Warning" without energy, "Recovering" while time is counted
    Button btnAddMoreEnergy{this, "btnAddMoreEnergy"};

    std::shared_ptr<HorseDetailData> m_horse;
    double countDown = 0;  ///< seconds
};

}  // namespace Trovenna
