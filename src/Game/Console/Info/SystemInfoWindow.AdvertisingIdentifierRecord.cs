namespace Tidemark.Game;

public sealed partial class SystemInfoWindow
{
    /// <summary>The id by which adverts know the device. A computer has none.</summary>
    public sealed class AdvertisingIdentifierRecord : Record
    {
        public AdvertisingIdentifierRecord() : base("IDFA") => Value = "N/A";

        public override void CreateView(IConsoleContainerWidget container)
        {
            var row = AddRow(container);
            var text = row.AddText("Requesting...").SetFlexibleWidth(1);
            var copy = row.AddButton("Copy").SetInteractable(false).SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = text.Text);
            if (!Zephkit.Current.Core.RequestAdvertisingIdentifier(OnAnswer))
                text.Text = Value = "Not supported";

            void OnAnswer(string identifier)
            {
                text.Text = Value = identifier.Length > 0 ? identifier : "Failed to request";
                copy.Interactable = identifier.Length > 0;
            }
        }
    }
}
