namespace Tidemark.Benchmarks;

public sealed class StaticLid : Component
{
    [Authored(IsMain = true)] private string _shape = "";

    public string Shape => _shape;
}
