namespace Tidemark.Game;

public sealed class WorkerTypeSelectionPopupFactory : Factory<WorkerTypeSelectionPopupFactory, WorkerTypeSelectionPopup>;
