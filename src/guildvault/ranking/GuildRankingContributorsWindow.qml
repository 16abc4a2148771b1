import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guildvault

MenuWindow {
    id: root
    light: Theme.turf

    readonly property Columns table: Columns {
        width: root.body.width
        all: [{ title: "Rank", width: 110, align: Text.AlignHCenter }, { width: 84 }, { title: "Donor" },
              { title: "NFT", icon: "item/ARMOR", width: 110, align: Text.AlignRight },
              { title: "Ticket", icon: "ticket/GOLD", width: 150, align: Text.AlignRight },
              { title: "Booster", icon: "booster/ENERGY", width: 180, align: Text.AlignRight },
              { title: "SEKO", icon: "currency/SEKO", width: 212, align: Text.AlignRight },
              { title: "ORVA", icon: "currency/ORVA_NEW", width: 212, align: Text.AlignRight },
              { title: "TALIN", icon: "currency/TALIN_NEW", width: 212, align: Text.AlignRight }]
    }

    back: screen._btnBack
    fixedTitle: "DONOR RANKING"
    tabs: [
        GameToggle { control: root.screen._tgThisMonth; kind: "tab"; text: "This Month" },
        GameToggle { control: root.screen._tgAllTime; kind: "tab"; text: "All Time" }
    ]
    tools: GameText { control: root.screen._textNoticeTheTimeToRankReset; baseColour: Theme.muted; baseSize: Theme.smallSize }

    PicturedHeading { id: heading; columns: root.table }
    PagedListView {
        anchors { top: heading.bottom; bottom: own.top; bottomMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.screen.donors
        emptyIcon: "ui/gift"
        emptyText: "Nobody has donated yet"
        delegate: DonorRow { donor: cell; columns: root.table }
    }
    GameRows {
        id: own
        anchors.bottom: parent.bottom
        width: parent.width
        height: 108
        control: root.screen._myRankingElement
        delegate: DonorRow { donor: cell; columns: root.table; height: 108; own: true }
    }
}
