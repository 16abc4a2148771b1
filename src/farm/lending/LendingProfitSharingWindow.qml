import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.violet

    readonly property Columns table: Columns {
        width: root.body.width
        all: [{ title: "No.", width: 80, align: Text.AlignHCenter }, { title: "Horse", width: 480 }, { title: "Borrower" },
              { title: "Fee", width: 190, align: Text.AlignRight }, { title: "Your profit", width: 540, align: Text.AlignRight }]
    }

    component Amount: FittedText { room: 200; height: 52; baseSize: Theme.rowSize; baseAlignment: Text.AlignRight; font.weight: Font.DemiBold }
    component Coin: GameImage { width: 52; height: 52 }

    back: screen.btnBack
    fixedTitle: "YOUR PROFIT"
    tabs: [
        GameToggle { control: root.screen.tgLendActive; kind: "tab"; text: "Active Lending" },
        GameToggle { control: root.screen.tgLendHistory; kind: "tab"; text: "Lending History" }
    ]

    TableHeading { id: heading; bare: list.bare; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.scrollView
        emptyIcon: "ui/handshake"
        emptyText: "No lendings yet"
        delegate: Surface {
            TableText { columns: root.table; column: 0; control: cell.txtPosition; baseColour: Theme.muted }
            TableCell {
                columns: root.table
                column: 1

                Row {
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: Theme.gap

                    Portrait { width: 88; control: cell.imgHorse }
                    FittedText {
                        tight: true
                        room: 296
                        smallest: 0.75
                        height: 88
                        control: cell.txtHorseName
                        baseSize: Theme.rowSize
                        font.weight: Font.Bold
                    }
                    Mark { y: 20; control: cell.objIconVipPass; name: "status/vip_pass" }
                }
            }
            TableText {
                columns: root.table
                column: 2
                control: cell.txtBorrower

                Tap { control: cell.m_btnShowBorrowerInfo }
            }
            TableCell {
                columns: root.table
                column: 3

                Row {
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    spacing: Theme.gap / 2

                    Amount { room: 126; control: cell.txtFee }
                    Coin { control: cell.imgFeeIconORVA }
                    Mark { control: cell.objPercent; name: "ui/percent"; size: 52 }
                }
            }
            TableCell {
                columns: root.table
                column: 4

                Row {
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    spacing: Theme.gap / 2

                    Amount { control: cell.txtTotalTALIN; baseColour: Theme.gold }
                    Coin { control: cell.imgProfit1 }
                    Amount { control: cell.txtTotalZOMI; baseColour: Theme.gold }
                    Coin { control: cell.imgProfit2 }
                }
            }
        }
    }
}
