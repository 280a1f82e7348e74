namespace Tidemark.Game;

public sealed class WorkerTypeItemFactory : Factory<WorkerTypeItemFactory, WorkerTypeItem>;
