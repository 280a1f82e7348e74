namespace Tidemark.Game;

public sealed class WorkerControlButtonFactory : Factory<WorkerControlButtonFactory, WorkerControlButton>;
