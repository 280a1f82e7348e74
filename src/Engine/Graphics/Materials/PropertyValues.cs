using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Named numbers and textures of a surface. They are few, so a list is quicker than a dictionary.</summary>
public sealed class PropertyValues
{
    private readonly List<(PropertyId Property, Vector4 Value)> _vectors = [];
    private readonly List<(PropertyId Property, Texture Texture)> _textures = [];

    public bool IsEmpty => _vectors.Count == 0 && _textures.Count == 0;

    public void Set(PropertyId property, Vector4 value)
    {
        for (var i = 0; i < _vectors.Count; i++)
        {
            if (_vectors[i].Property != property)
                continue;
            _vectors[i] = (property, value);
            return;
        }
        _vectors.Add((property, value));
    }

    public void Set(PropertyId property, Texture? texture)
    {
        _textures.RemoveAll(entry => entry.Property == property);
        if (texture is not null)
            _textures.Add((property, texture));
    }

    public bool TryGet(PropertyId property, out Vector4 value)
    {
        foreach (var entry in _vectors)
        {
            if (entry.Property != property)
                continue;
            value = entry.Value;
            return true;
        }
        value = default;
        return false;
    }

    public bool TryGet(PropertyId property, [NotNullWhen(true)] out Texture? texture)
    {
        texture = null;
        foreach (var entry in _textures)
        {
            if (entry.Property == property)
                texture = entry.Texture;
        }
        return texture is not null;
    }

    public void CopyTo(PropertyValues other)
    {
        other._vectors.AddRange(_vectors);
        other._textures.AddRange(_textures);
    }
}
