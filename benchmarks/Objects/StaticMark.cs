namespace Tidemark.Benchmarks;

public sealed class StaticMark : Component;
