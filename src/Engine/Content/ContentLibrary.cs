using System.Reflection;

namespace Tidemark.Engine;

/// <summary>All content by name.</summary>
public sealed class ContentLibrary
{
    /// <param name="assemblies">Where the component and settings classes are, beside the engine's own.</param>
    public ContentLibrary(params IEnumerable<Assembly> assemblies) => Assemblies = [.. assemblies];

    internal Assembly[] Assemblies { get; }

    internal SceneObject FindSceneTemplate(string name) => throw new ArgumentException($"There is no scene '{name}'.", nameof(name));
}
