namespace Tidemark.Engine.Tests;

/// <summary>Writes down who enters and leaves the colliders of its object: "+crab" and "-crab".</summary>
public sealed class TriggerLog : Component
{
    public List<string> Lines { get; } = [];
    public Action<Collider>? Entered { get; set; }

    /// <summary>What was written since the last call.</summary>
    public string Take()
    {
        var lines = string.Join(' ', Lines);
        Lines.Clear();
        return lines;
    }

    protected internal override void OnTriggerEnter(Collider other)
    {
        Lines.Add("+" + other.Name);
        Entered?.Invoke(other);
    }

    protected internal override void OnTriggerExit(Collider other) => Lines.Add("-" + other.Name);

    protected internal override void OnCollisionEnter(Collider? other) => Lines.Add("!" + (other?.Name ?? "ground"));
}
